/*
 * Connects profile requests in the lobby to the modals that answer them. Enter hooks up the home
 * button, the sign-in pop-up, avatar clicks and two console commands, and Destroyed removes the
 * static subscriptions. A stranger's profile takes two steps:
 * ShowModalFlowForLoadStrangerUserProfile starts the load behind a processing modal, then a
 * success or failure handler closes that modal and shows the result. The pair of load handlers
 * stays attached just for the length of one load.
 */
namespace Brindlex.Social;

/// <summary>The player's own profile, other people's, and the invitation to sign in.</summary>
public sealed class ProfilesLobby : LobbyFeature
{
    /// <summary>
    /// Created on first use and then kept, so reopening the profile initialises the same modal
    /// again.
    /// </summary>
    UserProfileModal UserProfile => field ??= new(Modals);
    ClubsLobby Clubs => Lobby.Get<ClubsLobby>();

    public override void Enter()
    {
        Home.InitializeUserProfileButton(ShowUserProfileModal);
        PopUps.Handle(ActionType.ShowFacebookPromptModal, ShowFacebookPromptModal);
        PlayerProfileManager.OnAvatarClicked += ShowModalFlowForLoadStrangerUserProfile;
        // Both commands take the same path as an avatar click, filling one half of the identifier
        // and leaving the other null.
        ConsoleCommands.Register(
            Lobby,
            new(
                "LobbyShowStrangerProfileWithFacebookId",
                ["facebookId"],
                "Fetch and shows a stranger profile by Facebook ID",
                given => ShowModalFlowForLoadStrangerUserProfile(new(null, given[0]))
            ),
            new(
                "LobbyShowStrangerProfileWithUserId",
                ["userId"],
                "Fetch and shows a stranger profile by User ID",
                given => ShowModalFlowForLoadStrangerUserProfile(new(int.Parse(given[0]), null))
            )
        );
    }

    public override void SetUp()
    {
        StandaloneAuthenticationHelper.CheckForFriendCountChange();
        IncentivizedFacebookConnectManager.InitializeMessages(AuthenticationStore.AuthenticatedWithFacebook);
    }

    public override void QueueEntryPopUps()
    {
        // A prompt already in the queue is not asked for again.
        if (
            SocialTutorialManager.ShouldPromptFacebookSignIn(User.Level)
            && !LobbyPopUps.IsQueued(ActionType.ShowFacebookPromptModal)
        )
            Allowance.Ask(ActionType.ShowFacebookPromptModal);
    }

    protected override void Destroyed()
    {
        // The event is static, so leaving this handler attached would keep the destroyed lobby
        // reachable and answering clicks.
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
        var actions = new UserProfileModal.Actions
        {
            ShowPlayerDecorationModal = ShowPlayerDecorationModal,
            ShowClubById = ShowClubById,
            SwitchToView = SwitchToView,
        };
        Modals.Show(UserProfile, close => UserProfile.Initialize(User, actions, close()));
        BrindlexLogger.ProfileModalOpen(true, $"{User.Id}");
    }

    public void ShowPlayerDecorationModal() =>
        Modals.Show<PlayerDecorationModal>((modal, close) => modal.Initialize(close()));

    public void ShowModalFlowForLoadStrangerUserProfile(PlayerIdentifier identifier)
    {
        if (identifier is { UserId: null, FacebookId: null })
            return;
        // The player's own profile is built from local data, with no processing modal and no
        // request.
        if (identifier.MatchesPartOfPlayerIdentifier(User.PlayerIdentifier))
        {
            ShowStrangerProfileModal(UserProfileFactory.Get(User, User.FacebookId), isPlayer: true);
            return;
        }
        Modals.ShowProcessingModal("loading");
        // Dropping any earlier pair first keeps a second click during a load from attaching the
        // handlers twice, which would open two modals. They must be attached before LoadProfile,
        // because a profile already held is answered inside that call.
        UnRegisterStrangerProfileFetchHandlers();
        PlayerProfileManager.ProfileLoadSuccessEvent += OnSuccessfulStrangerProfileFetch;
        PlayerProfileManager.ProfileLoadFailEvent += OnFailedStrangerProfileFetch;
        // The user ID wins when both are present; otherwise the Facebook ID cannot be null, as the
        // first check returned when both were missing.
        if (identifier.UserId is { } userId)
            PlayerProfileManager.LoadProfile(userId);
        else
            PlayerProfileManager.LoadProfile(identifier.FacebookId!);
    }

    void SwitchToView(LobbyPanelName panel)
    {
        if (panel == LobbyPanelName.Clubs && !User.ClubsUnlocked)
            Lobby.ShowFeatureLockedModal(UnlockableFeature.Clubs, PlayerClub.MinLevelToUnlock);
        else
            Lobby.CloseAllAndSwitch(panel);
    }

    void ShowClubById(int clubId)
    {
        // For a player without clubs unlocked, this shows the locked-feature modal and the club ID
        // goes unused.
        SwitchToView(LobbyPanelName.Clubs);
        if (User.ClubsUnlocked)
            Clubs.ShowClubById(clubId);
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
        var actions = new StrangerProfileModal.Actions
        {
            ModalOwner = Modals,
            Challenge = id => Lobby.Get<ChallengesLobby>().StartSoloChallengeMatch([id]),
            ShowClubNotification = notice => Clubs.ShowClubNotificationModal(notice),
            ShowClubById = ShowClubById,
            SwitchToView = SwitchToView,
            MutePlayer = Clubs.BlockUser,
            UnmutePlayer = Clubs.UnblockUser,
            BlockedUserList = Clubs.GetBlockedUserList(),
        };
        Modals.Show<StrangerProfileModal>((modal, close) => modal.Initialize(data, actions, close()));
        // A profile without a user ID is logged under its Facebook ID.
        BrindlexLogger.ProfileModalOpen(isPlayer, data.UserID?.ToString() ?? data.FacebookID);
    }
}
