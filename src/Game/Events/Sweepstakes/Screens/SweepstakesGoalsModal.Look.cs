/*
 * Lays out the goals screen: title, entry count and clock above a scrolling column of goals, with
 * a notice for when there are none to show. The constructor assigns the readonly fields while
 * listing the children; their changing texts are filled by the other half of the class.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Events;

public sealed partial class SweepstakesGoalsModal
{
    public SweepstakesGoalsModal()
        : base(880) =>
        Panel.Children = [
            titleText = ZText.Title("", 46, Across(114, 56, 90), Kit.Gold),
            infoButton = new IconButton(Glyph.Info) { Place = FromRight(24, 116, 52, 52) },
            new Box
            {
                Skin = Kit.Well with { Radius = 26 },
                Place = Across(182, 76, 24),
                Children =
                [
                    new ZText(GetTranslation("sweepstakes.your_entries"), 18, Kit.Lilac)
                    {
                        // The label takes 20 + 120 = 140, and the amount beside it starts at 142,
                        // so a wider label means moving the amount too.
                        Place = LeftMiddle(20, 120, 50),
                        Align = TextAlign.Left,
                    },
                    numberOfEntries = new Amount("ticket", "")
                    {
                        Place = LeftMiddle(142, 0, 46),
                        Align = TextAlign.Left,
                    },
                    clock = new CaptionClock { Place = RightMiddle(16, 0, 38), Align = TextAlign.Right },
                ],
            },
            descriptionText = new ZText("", 20) { Place = Across(264, 60, 30) },
            new ScrollArea(goalRows = new Column(10) { FitContent = true, Padding = new(24, 4, 24, 12) })
            {
                // The notice below uses the same rectangle, 880 - 328 - 62 = 490 high, so it
                // stands where the rows would be. Keep both in step.
                Place = Fill(top: 328, bottom: 62),
                Thumb = Kit.ScrollThumb,
            },
            goalsUnavailable = new Node
            {
                Place = Fill(top: 328, bottom: 62),
                Children =
                [
                    new HostFigure(HostMood.Happy) { Place = TopCentre(30, 220, 238) },
                    goalsUnavailableText = new ZText("", 26) { Place = Across(284, 120, 50) },
                ],
            },
            linkButton = new TextLink(18)
            {
                Place = BottomCentre(18, 0, 34),
                Words = GetTranslation("sweepstakes.read_rules"),
            },
        ];
}
