/*
 * Lays out the rank change modal and fills the fields that its logic uses. Texts, pictures and the
 * continue button's place are left open here, because OnOpen sets them for the board in question.
 */
namespace Brindlex.Events;

public sealed partial class LeaderboardRankChangeModal
{
    public LeaderboardRankChangeModal()
    {
        Overlay.Skin = Kit.DeepDim;
        // Negative insets let the confetti reach beyond the edges of its parent.
        confetti = new Confetti(60) { Place = Fill(-30, -40, -30, -40) };
        header = new Picture { Place = TopCentre(48, 220, 220) };
        Content.Children =
        [
            box = new ShowBox(800, above: [confetti, header])
            {
                Place = Centre(580, 800, y: -132),
                Children =
                [
                    clock = new CaptionClock { Place = TopCentre(42, 36, 36), Style = CaptionClock.Ringed },
                    headline = ZText.Title("", 38, Across(88, 46, 20), Kit.Gold),
                    entries = new LeaderboardRankChangeEntries
                    {
                        Place = Across(140, LeaderboardRankChangeEntries.Rows * RankChangePlayerEntry.FullHeight),
                    },
                    share = new ShareButtonInstantiator { Place = FromBottom(24, 24, 96, 88) },
                    continueButton = new ZButton(Kit.Primary, TranslationStore.GetTranslation("continue"))
                    {
                        ButtonSound = "buttonClick",
                        Components = [new Shortcut(Key.Enter)],
                    },
                ],
            },
        ];
    }

    /// <summary>
    /// Beside the share button, which spans 24 to 120, this one starts at 136 and ends at 556,
    /// leaving 24 of the box's 580. Without it, the button takes the width between margins of 24.
    /// </summary>
    static Place ContinuePlace(bool besideShare) =>
        besideShare ? FromBottom(136, 24, 420, 88) : AcrossBottom(24, 88, 24);
}
