/*
 * Builds the fixed look of the prizes modal: the heaps above the box, the clock and the ended
 * badge in one row, and the scrolling list below. The constructor fills the fields that OnOpen and
 * Update work with later. FitRows runs once the rows are in the list and sizes the box to them.
 */
namespace Brindlex.Events;

public sealed partial class LeaderboardRewardsModal
{
    const float MostHeight = 752,
        ListTop = 122,
        ListFoot = 12;

    public LeaderboardRewardsModal()
    {
        Overlay.Skin = Kit.DeepDim;
        // The large middle heap has to stay last, because OnOpen gives the last one six pieces and
        // the others three.
        rewardHeader =
        [
            new Heap { Place = Heap.Standing(138, 306, 70) },
            new Heap { Place = Heap.Standing(442, 306, 70) },
            new Heap { Place = Heap.Standing(290, 288, 116) },
        ];
        Node[] above =
        [
            .. rewardHeader,
            new Sparkle { Place = At(124, 102, 32, 32) },
            new Sparkle { Place = At(420, 80, 24, 24) },
            new Sparkle(Kit.Gold) { Place = At(481, 155, 18, 18) },
        ];
        Content.Children =
        [
            box = new ShowBox(MostHeight, TranslationStore.GetTranslation("leaderboards.prizes"), above: above)
            {
                Children =
                [
                    new Row(spacing: 12)
                    {
                        Place = Across(68, 36),
                        Gravity = Gravity.Middle,
                        Children =
                        [
                            clock = new CaptionClock { Place = Centre(36, 36), Style = CaptionClock.Ringed },
                            endMessage = new Badge(TranslationStore.GetTranslation("leaderboards.ended"), Badge.Amber),
                        ],
                    },
                    list = new ScrollList(spacing: 8) { Place = Fill(8, ListTop, 8, ListFoot) },
                ],
            },
        ];
    }

    void FitRows()
    {
        // The rows were only just put in, so their height has to be worked out before it is read.
        list.Rows.LayOutNow();
        // Rows 400 high give 122 + 400 + 12 = 534. Rows 700 high would give 834, so the box stops
        // at 752 and the list scrolls.
        box.Height = Math.Min(MostHeight, ListTop + list.Rows.Height + ListFoot);
    }
}
