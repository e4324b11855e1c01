/*
 * Runs the player's own profile page. Initialize stores the user and hands the routes to the card;
 * OnOpen then binds the buttons and fills the three sections. While the modal exists, static
 * events for name, avatar, frame, board and title changes refresh the parts they affect.
 */
namespace Brindlex.Social;

/// <summary>The player's own page, in one scroll: the profile card, the settings and the small print.</summary>
public sealed partial class UserProfileModal : Modal
{
    public sealed record Actions
    {
        public required Action ShowPlayerDecorationModal { get; init; }
        public required Action<int> ShowClubById { get; init; }
        public required Action<LobbyPanelName> SwitchToView { get; init; }
    }

    const int MAX_NAME_LENGTH = 10;
    const float HeightThatShowsSettings = 1240;

    readonly ScreenHeader header;
    readonly ScrollArea scrollRect;
    readonly ZButton downArrows;
    readonly UserProfileView userProfileView;
    readonly SettingsView settingsView;
    readonly LegalInfoView legalInfoView;
    User user = null!;
    IModalCloseAction closeAction = null!;

    /// <summary>
    /// Assembled anew at each read, so it reflects the user's present values and carries new
    /// fetchers.
    /// </summary>
    UserProfileData Profile => UserProfileFactory.Get(user, user.FacebookId);

    /// <summary>
    /// Must run before OnOpen, which reads the user and the close action. The card also needs its
    /// actions before Refresh, because Refresh passes on the club route and decides whether the
    /// decoration button shows.
    /// </summary>
    public void Initialize(User user, Actions actions, IModalCloseAction closeAction)
    {
        this.user = user;
        this.closeAction = closeAction;
        userProfileView.SetPlayerDecorationButtonAction(actions.ShowPlayerDecorationModal);
        userProfileView.SetClubRoute(actions.SwitchToView, actions.ShowClubById);
    }

    public override void OnOpen()
    {
        ShowDownArrows();
        // The smaller value keeps the target within the scroll range: with a card of 1048 and a
        // range of 700 it goes to 700.
        Bind(downArrows, () => scrollRect.ScrollTo(Math.Min(scrollRect.Range, userProfileView.Height), .35f));
        Bind(header.Back, closeAction);
        settingsView.Refresh(closeAction.Invoke);
        userProfileView.Refresh(Profile);
        legalInfoView.Refresh(user);
        UpdateNameText(user.Name);
    }

    public override void OnClose()
    {
        // Motion stops first, or a glide still under way could move the page off the top again.
        scrollRect.StopMotion();
        scrollRect.Scrolled = 0;
    }

    protected override void Created()
    {
        scrollRect.Changed += ShowDownArrows;
        AuthenticationStore.OnUserNameUpdate += OnNameChange;
        AuthenticatedUserSocialDataManager.OnAvatarSaved += UpdateUserAesthetics;
        PlayerDecorationHelper.OnFrameChange += UpdateUserAesthetics;
        PlayerDecorationHelper.OnBoardChange += UpdateUserAesthetics;
        TitleHelper.OnChange += UpdateUserAesthetics;
    }

    protected override void Resized() => ShowDownArrows();

    /// <summary>
    /// Mirrors Created. The events are static, so a handler left behind would keep this modal
    /// reachable and still be called.
    /// </summary>
    protected override void Destroyed()
    {
        AuthenticationStore.OnUserNameUpdate -= OnNameChange;
        AuthenticatedUserSocialDataManager.OnAvatarSaved -= UpdateUserAesthetics;
        PlayerDecorationHelper.OnFrameChange -= UpdateUserAesthetics;
        PlayerDecorationHelper.OnBoardChange -= UpdateUserAesthetics;
        TitleHelper.OnChange -= UpdateUserAesthetics;
    }

    /// <summary>
    /// A view 1100 high shows the arrows at the top of the page and hides them once it is scrolled;
    /// one of 1240 or more never shows them.
    /// </summary>
    void ShowDownArrows() =>
        downArrows.Active = World.View.Height < HeightThatShowsSettings && scrollRect.Scrolled <= 0;

    void OnNameChange(string name)
    {
        UpdateNameText(name);
        UpdateUserAesthetics(name);
    }

    /// <summary>
    /// Which item changed does not matter. Only the avatar part is redrawn, so the dials and any
    /// running fetches are left alone.
    /// </summary>
    void UpdateUserAesthetics(string changed) => userProfileView.RefreshAestheticRewards(Profile);

    void UpdateNameText(string name) =>
        header.Title.Text =
            name == AuthenticatedUserSocialDataManager.GuestName
                ? TranslationStore.GetTranslation("user_profile.guest_title")
                : $"{TextFormatter.Isolate(TextFormatter.Truncate(name, MAX_NAME_LENGTH))} {TranslationStore.GetTranslation("user_profile.profile")}";
}
