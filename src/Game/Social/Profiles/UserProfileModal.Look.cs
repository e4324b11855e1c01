/*
 * Builds the modal's node tree and assigns the readonly fields that the rest of the class works
 * with. The card, settings and legal text share one scrolling column, while the header and the
 * arrow button sit outside it and so stay put during scrolling.
 */
namespace Brindlex.Social;

public sealed partial class UserProfileModal
{
    public UserProfileModal(LobbyModals modals)
    {
        Cover = ModalCover.Panels;
        Content.Children =
        [
            new Backdrop { Touchable = true, Glow = (240, 420) },
            scrollRect = new ScrollArea(
                new Column(spacing: 0)
                {
                    FitContent = true,
                    Gravity = Gravity.Middle,
                    Padding = new(0, 4, 0, 24),
                    Children =
                    [
                        userProfileView = new UserProfileView(inMirror: true) { Place = Centre(600, 1048) },
                        settingsView = new SettingsView(modals),
                        legalInfoView = new LegalInfoView(),
                    ],
                }
            )
            {
                // Leaves the top 84 units to the header, which does not scroll.
                Place = Fill(top: 84),
            },
            header = new ScreenHeader { Title = { Tags = false } },
            downArrows = new ZButton(Kit.Quiet, TranslationStore.GetTranslation("user_profile.settings"), Glyph.Downs)
            {
                Place = BottomCentre(10, 180, 52),
            },
        ];
    }
}
