/*
 * Opens on the profile page and switches pages as tabs are clicked, with the player's name kept up
 * to date in the title. Initialize has to come first, because OnOpen and ShowPage read the user
 * and the close action that it stores.
 */
namespace Brindlex.Lobby;

/// <summary>The player's own pages: the profile card, the settings and the small print.</summary>
public sealed partial class UserProfileModal : Modal
{
    const int MaxNameLength = 10;

    readonly ZButton back;
    readonly ZText nameText;
    readonly UserProfileView userProfileView;
    readonly SettingsView settingsView;
    readonly LegalInfoView legalInfoView;
    readonly NavigationBar tabs;
    readonly Node[] pages;
    User user = null!;
    IModalCloseAction closeAction = null!;

    public void Initialize(User user, IModalCloseAction closeAction)
    {
        this.user = user;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        Bind(back, closeAction);
        tabs.SelectCell(0);
        // Called outright, so that the first page is shown and filled whether or not selecting a
        // cell raises a click.
        ShowPage(0);
        settingsView.Refresh(closeAction.Invoke);
        legalInfoView.Refresh(user);
        UpdateNameText(user.Name);
    }

    /// <summary>
    /// Paired with the removal in Destroyed: without it the store's event would go on holding this
    /// modal and calling it.
    /// </summary>
    protected override void Created() => AuthenticationStore.OnUserNameUpdate += UpdateNameText;

    protected override void Destroyed() => AuthenticationStore.OnUserNameUpdate -= UpdateNameText;

    void UpdateNameText(string name) =>
        nameText.Text =
            $"{TextFormatter.Truncate(name, MaxNameLength)} {TranslationStore.GetTranslation("user_profile.profile")}";

    /// <summary>
    /// The profile is fetched anew each time its page is shown, after the page is made active; the
    /// other two are filled in OnOpen. An index without a page would throw.
    /// </summary>
    void ShowPage(int index)
    {
        foreach (var page in pages)
            page.Active = page == pages[index];
        if (userProfileView.Active)
            userProfileView.Refresh(UserProfileFactory.Get(user, user.FacebookId));
        pages[index].Enter();
    }
}
