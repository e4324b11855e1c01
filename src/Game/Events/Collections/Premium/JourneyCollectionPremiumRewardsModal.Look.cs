/*
 * Builds the fixed parts of the premium track's window and sizes it to the prizes on sale. The
 * constructor makes the box, its texts and the unlock button before any data is known. Initialize
 * calls LayOut later, once there is a view for each reward, to set the title, icons and height.
 * The footer gets no place here, because RefreshModalView moves it when the track is unlocked.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Events;

public sealed partial class JourneyCollectionPremiumRewardsModal
{
    const int MAX_REWARDS_PER_ROW = 4;
    const float RowHeight = 140;

    readonly Picture leftIcon = new() { Place = At(90, 162, 104, 104), Rotation = 14 };
    readonly Picture rightIcon = new()
    {
        Place = FromRight(90, 162, 104, 104),
        Rotation = -14,
        Scale = (-1, 1),
    };

    public JourneyCollectionPremiumRewardsModal()
    {
        Overlay.Skin = Kit.DeepDim;
        Content.Add(
            box = new ShowBox(
                0,
                above: [leftIcon, rightIcon, new Picture("crown") { Place = TopCentre(112, 168, 168) }]
            )
            {
                Children =
                [
                    eventNameText = new ZText("", 20, Kit.Lilac) { Place = Across(62, 32, 30) },
                    footerText = new ZText("", 20),
                    unlockButton = new GoldZButton(GetTranslation("premium_collection_events.unlock"))
                    {
                        Name = "Unlock",
                        Place = AcrossBottom(26, 92, 24),
                    },
                ],
            }
        );
    }

    void LayOut(List<JourneyCollectionPremiumRewardsView> views, Event timed)
    {
        // Rounds up, so that a partly filled row gets its full height: 5 views make (5 + 3) / 4 =
        // 2 rows, and the box is 310 + 280 = 590 high.
        var rows = (views.Count + MAX_REWARDS_PER_ROW - 1) / MAX_REWARDS_PER_ROW;
        box.Place = Centre(580, 310 + rows * RowHeight, y: -112);
        box.Sign.ApplyLook(timed.JourneyCollection!, GetTranslation("premium_collection_events.rewards_modal.title"));
        leftIcon.Path = rightIcon.Path = timed.Icon();
        // The remainder picks the column and the quotient the row: index 5 lands in column 1 of
        // row 1, at 24 + 136 = 160 and 108 + 140 = 248.
        foreach (var (index, view) in views.Index())
            box.Add(view).Place = At(
                24 + index % MAX_REWARDS_PER_ROW * 136,
                108 + index / MAX_REWARDS_PER_ROW * RowHeight,
                124,
                126
            );
    }
}
