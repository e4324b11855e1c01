/*
 * Builds the modal's three pages and the bar of tabs that switches between them. The pages share
 * one place, so ShowPage has to keep all but one inactive.
 */
namespace Brindlex.Lobby;

public sealed partial class UserProfileModal
{
    public UserProfileModal(LobbyModals modals)
    {
        var page = Fill(20, 96, 20, 140);
        Content.Children =
        [
            new Backdrop { Touchable = true },
            back = IconButton.Back(),
            nameText = ZText.Title("", 42, Across(14, 56, 84), Kit.Gold),
            userProfileView = new UserProfileView { Place = page },
            settingsView = new SettingsView(modals) { Place = page },
            legalInfoView = new LegalInfoView { Place = page },
            tabs = new NavigationBar { Place = AcrossBottom(0, 110) },
        ];
        // ShowPage uses a tab's index to look up its page, so this order must match that of the
        // AddCell calls: 0 profile, 1 settings, 2 legal.
        pages = [userProfileView, settingsView, legalInfoView];
        tabs.AddCell(TranslationStore.GetTranslation("user_profile.tab_profile"), "medal");
        tabs.AddCell(TranslationStore.GetTranslation("user_profile.tab_settings"), "gear");
        tabs.AddCell(TranslationStore.GetTranslation("user_profile.tab_legal"), "books");
        tabs.CellClick += ShowPage;
    }
}
