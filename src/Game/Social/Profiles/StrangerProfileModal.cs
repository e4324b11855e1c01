/*
 * Shows a player's profile card and connects its buttons to actions supplied by the owner.
 * Initialize must run before OnOpen, because it stores the data, actions and close action that
 * OnOpen reads. OnOpen fills the card, switches the top bar to challenge mode and decides which
 * buttons appear; OnClose puts the bar back to normal mode.
 */
namespace Brindlex.Social;

/// <summary>A player's profile card as everybody sees it, with what can be done to them: a challenge, muting, and a club's discipline.</summary>
public sealed partial class StrangerProfileModal : Modal
{
    public sealed record Actions
    {
        public required ICommonModalOwner ModalOwner { get; init; }
        public required Action<string> Challenge { get; init; }
        public required Action<ClubNotificationData> ShowClubNotification { get; init; }
        public required Action<int> ShowClubById { get; init; }
        public required Action<LobbyPanelName> SwitchToView { get; init; }
        public required Action<int> MutePlayer { get; init; }
        public required Action<int> UnmutePlayer { get; init; }
        /// <summary>
        /// User IDs as text, which is why ToggleMuteButtons formats the ID before looking it up.
        /// </summary>
        public required IEnumerable<string> BlockedUserList { get; init; }
    }

    readonly ZText strangerName;
    readonly UserProfileView userProfileView;
    readonly ZButton closeButton,
        challengeButton,
        kickFromClubButton,
        manageClubButton,
        mutePlayerButton,
        unmutePlayerButton;
    UserProfileData data = null!;
    Actions actions = null!;
    IModalCloseAction closeAction = null!;
    ObjectShower? barHighlighter;

    public void Initialize(UserProfileData data, Actions actions, IModalCloseAction closeAction)
    {
        this.data = data;
        this.actions = actions;
        this.closeAction = closeAction;
        userProfileView.SetClubRoute(actions.SwitchToView, actions.ShowClubById);
        ToggleMuteButtons();
    }

    public override void OnOpen()
    {
        strangerName.Text = TranslationStore.GetTranslation("stranger.name_honorific", data.Name);
        userProfileView.Refresh(data);
        // The call returns a delegate, and the trailing parentheses run it at once.
        TopBarPro.ActivateAndLockChallengeMode(new() { SkipAnimation = true })();
        // A highlighter left from an earlier opening is reset before its reference is replaced.
        barHighlighter?.Reset();
        barHighlighter = new ObjectShower(this, TopBarPro.Instance);
        barHighlighter.Show();

        Bind(closeButton, closeAction);
        Bind(challengeButton, () => actions.Challenge(data.FacebookID!));
        Bind(mutePlayerButton, () => CloseAfter(actions.MutePlayer));
        Bind(unmutePlayerButton, () => CloseAfter(actions.UnmutePlayer));
        Bind(kickFromClubButton, KickFromClubAction);
        Bind(manageClubButton, Manage);
        DecorateAndInitializeClubActions();
        // Needs a non-empty Facebook ID, which is what lets the bound action use FacebookID
        // without a null check.
        challengeButton.Active =
            FacebookHelper.GetAuthStatus() == FacebookAuthStatus.FullyAuthorized
            && data is { IsLocalPlayer: false, FacebookID: { Length: > 0 } facebookId }
            && !ChallengeStore.ActiveChallengeExistsWithOpponent(facebookId);
    }

    public override void OnClose()
    {
        barHighlighter?.Reset();
        barHighlighter = null;
        TopBarPro.ActivateAndLockNormalMode(new() { SkipAnimation = true })();
    }

    void ToggleMuteButtons()
    {
        // Muting is for fellow club members: same club name, a known user ID, and not the local
        // player.
        var canBeMuted =
            PlayerClub.Status == ClubJoinStatus.InAClub
            && data.ClubName == Vesker.User.ClubName
            && data.UserID is { } id
            && id != Vesker.User.Id;
        var isBlocked = canBeMuted && actions.BlockedUserList.Contains($"{data.UserID}");
        mutePlayerButton.Active = canBeMuted && !isBlocked;
        unmutePlayerButton.Active = isBlocked;
    }

    /// <summary>
    /// Closing after the action means the mute buttons need no update; they are worked out again in
    /// the next Initialize.
    /// </summary>
    void CloseAfter(Action<int> action)
    {
        action(data.UserID!.Value);
        closeAction.Invoke();
    }
}
