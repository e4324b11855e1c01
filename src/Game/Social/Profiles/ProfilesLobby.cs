namespace Brindlex.Social;

/// <summary>The player's own profile, other people's, and the invitation to sign in.</summary>
public sealed class ProfilesLobby : LobbyFeature
{
    public override void Enter()
    {
        Home.InitializeUserProfileButton(ShowUserProfileModal);
        PopUps.Handle(ActionType.ShowFacebookPromptModal, ShowFacebookPromptModal);
        PlayerProfileManager.OnAvatarClicked += ShowModalFlowForLoadStrangerUserProfile;
    }

    public override void SetUp()
    {
        StandaloneAuthenticationHelper.CheckForFriendCountChange();
        IncentivizedFacebookConnectManager.InitializeMessages(AuthenticationStore.AuthenticatedWithFacebook);
    }

    public override void QueueEntryPopUps()
    {
        if (
            SocialTutorialManager.ShouldPromptFacebookSignIn(User.Level)
            && !LobbyPopUps.IsQueued(ActionType.ShowFacebookPromptModal)
        )
            LobbyPopUps.Queue(ActionType.ShowFacebookPromptModal);
    }

    protected override void Destroyed()
    {
        PlayerProfileManager.OnAvatarClicked -= ShowModalFlowForLoadStrangerUserProfile;
        UnRegisterStrangerProfileFetchHandlers();
    }

    public void ShowFacebookPromptModal()
    {
        Modals.Show<FacebookPromptModal>(
            (modal, close) =>
                modal.Initialize(null, close(), close(), Modals.AuthModalActions, BaseController.TransitionToScene)
        );
        SocialTutorialManager.DoAfterFacebookSignInPrompted();
    }

    public void ShowUserProfileModal()
    {
        Modals.ShowUserProfileModal(User);
        BrindlexLogger.ProfileModalOpen(true, $"{User.Id}");
    }

    public void ShowModalFlowForLoadStrangerUserProfile(PlayerIdentifier identifier)
    {
        if (identifier is { UserId: null, FacebookId: null })
            return;
        if (identifier.MatchesPartOfPlayerIdentifier(User.PlayerIdentifier))
        {
            ShowStrangerProfileModal(UserProfileFactory.Get(User, User.FacebookId), isPlayer: true);
            return;
        }
        Modals.ShowProcessingModal("loading");
        UnRegisterStrangerProfileFetchHandlers();
        PlayerProfileManager.ProfileLoadSuccessEvent += OnSuccessfulStrangerProfileFetch;
        PlayerProfileManager.ProfileLoadFailEvent += OnFailedStrangerProfileFetch;
        if (identifier.UserId is { } userId)
            PlayerProfileManager.LoadProfile(userId);
        else
            PlayerProfileManager.LoadProfile(identifier.FacebookId!);
    }

    void OnSuccessfulStrangerProfileFetch(PlayerProfilePayload payload)
    {
        Modals.CloseProcessingModal();
        ShowStrangerProfileModal(UserProfileFactory.Get(payload), isPlayer: false);
        UnRegisterStrangerProfileFetchHandlers();
    }

    void OnFailedStrangerProfileFetch()
    {
        Modals.CloseProcessingModal();
        Modals.ShowConnectionErrorModal(new ModalData { Title = new("stranger.load_error") });
        UnRegisterStrangerProfileFetchHandlers();
    }

    void UnRegisterStrangerProfileFetchHandlers()
    {
        PlayerProfileManager.ProfileLoadSuccessEvent -= OnSuccessfulStrangerProfileFetch;
        PlayerProfileManager.ProfileLoadFailEvent -= OnFailedStrangerProfileFetch;
    }

    void ShowStrangerProfileModal(UserProfileData data, bool isPlayer)
    {
        Modals.ShowStrangerProfileModal(data);
        BrindlexLogger.ProfileModalOpen(isPlayer, data.UserID?.ToString() ?? data.FacebookID);
    }
}
