/*
 * Connects the mailbox to the lobby. SetUp gives the home screen's button the method that opens
 * the modal, and each opening builds a new MailboxActions from methods of Modals, of other lobby
 * features and of this class.
 */
namespace Brindlex.Inbox;

/// <summary>The mailbox's share of the lobby.</summary>
public sealed class MailboxLobby : LobbyFeature
{
    public override void SetUp() => Home.InitializeMailboxButton(ShowMailboxModal);

    /// <summary>
    /// Initialize has to run before the modal's OnOpen, which binds the close action to the back
    /// button.
    /// </summary>
    public void ShowMailboxModal() => Modals.Show<MailboxModal>((modal, close) => modal.Initialize(close(), Actions()));

    public void CloseMailBoxModal() => Modals.Close<MailboxModal>();

    /// <summary>
    /// The Lobby.Get calls run while the record is being built, so those features are looked up
    /// when the mailbox opens and not when a letter is pressed.
    /// </summary>
    MailboxActions Actions() =>
        new()
        {
            DoAfterClaim = AskForReview,
            ShowClaimFailed = Modals.ShowClaimFailed,
            OpenHelpshiftConversation = Modals.ShowHelpSupportModal,
            SignInToFacebook = SignInToFacebook,
            EnterFriendPickerModal = Lobby.Get<ChallengesLobby>().ShowFriendPickerModalForFriend,
            ShowGiftModal = Modals.ShowGiftBoxModal,
            ShowChurnedGiftBoxModal = Modals.ShowChurnedGiftBoxModal,
            ShowClubModal = Lobby.CloseAllAndSwitch,
            ShowInvitedClub = Lobby.Get<ClubsLobby>().ShowInvitedClub,
            OpenLeagueSeasonResultsModal = Lobby.Get<RanksLobby>().ShowLeagueSeasonResultModal,
            OpenShop = OpenShop,
            OpenSweepstakesModal = Lobby.Get<SweepstakesLobby>().ShowFromMailbox,
            ShowRewardGeneratorGrantModal = rewards => Modals.ShowRewardGeneratorGrantModal(rewards, () => { }),
            OpenShortDailyCalendarModal = () => Modals.ShowShortDailyCalendarModal("mailbox"),
        };

    void AskForReview()
    {
        if (!ReviewPromptManager.ShouldIgnoreTriggers())
            Lobby.ShowReviewPromptModal(ReviewPromptManager.ShowPromptTrigger.Reward);
    }

    void SignInToFacebook()
    {
        BrindlexLogger.MailboxFacebookLoginButtonClick();
        StandaloneAuthenticationHelper.SignInToAccount(
            AuthState.CREDENTIAL_TYPE_FACEBOOK,
            Modals.AuthModalActions,
            BaseController.TransitionToScene
        );
    }

    /// <summary>
    /// Closes the mailbox itself before selecting the panel, whereas ShowClubModal leaves the
    /// closing to Lobby.CloseAllAndSwitch.
    /// </summary>
    void OpenShop()
    {
        CloseMailBoxModal();
        Lobby.SelectPanelByName(LobbyPanelName.Store);
    }
}
