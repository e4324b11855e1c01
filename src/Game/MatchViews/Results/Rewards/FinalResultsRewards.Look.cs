/*
 * Builds the rewards panel as a column: title, currency and experience side by side, collectible
 * cards, then the wide lines. The amounts row and the card holder start inactive, and the Populate
 * methods switch them on once there is something to show.
 */
namespace Brindlex.MatchViews;

public sealed partial class FinalResultsRewards
{
    /// <summary>
    /// The panel's 600 less 20 of padding on either side. Two half-width lines of 274 and their gap
    /// of 12 fill it exactly.
    /// </summary>
    const float InnerWidth = 560,
        CardGap = 8;

    public FinalResultsRewards()
        : base(spacing: 12)
    {
        Skin = Kit.Panel;
        Place = Centre(600, 400);
        Padding = new(20, 14, 20, 20);
        FitContent = true;
        Children =
        [
            new ZText(TranslationStore.GetTranslation("results.earned"), 34, font: Face.Display)
            {
                Place = Across(0, 40),
            },
            amounts = new Row(spacing: 12)
            {
                Place = Across(0, 96),
                Gravity = Gravity.Middle,
                Active = false,
                Children =
                [
                    Currency = new RewardLine("coin", ""),
                    Xp = new RewardLine("xp", TranslationStore.GetTranslation("results.experience")),
                ],
            },
            collectibleHolder = new Node
            {
                Place = Centre(InnerWidth, 122),
                Active = false,
                Children =
                [
                    collectibleCards = new Grid(134, 122, CardGap) { Gravity = Gravity.Middle },
                    CollectibleBoosts = new RewardBoostsView(),
                ],
            },
            masteryItems = new RewardLine("gift", TranslationStore.GetTranslation("results.mastery_items"), wide: true),
            EventRewardsView = new EventRewardsView(TranslationStore.GetTranslation("results.event_points")),
            RewardGeneratorEventRewardsView = new EventRewardsView(
                TranslationStore.GetTranslation("results.generators")
            ),
        ];
    }

    // Up to four cards have their full size; more get narrower, and more than eight take two rows.
    void FitCards(int count)
    {
        var rows = count > 8 ? 2 : 1;
        // Divides rounding up, with at least four columns: 9 cards in two rows give (9 + 1) / 2 =
        // 5.
        var columns = Math.Max(4, (count + rows - 1) / rows);
        var height = rows == 1 ? 122 : 88;
        // Two cards make a grid of two columns, though their width is still that of four. The
        // lower bound keeps one column when there are no cards.
        collectibleCards.Columns = Math.Clamp(count, 1, columns);
        // Adding one gap first accounts for the last column having none after it: four columns
        // give 568 / 4 - 8 = 134, five give 105 after rounding down.
        collectibleCards.Cell = (MathF.Floor((InnerWidth + CardGap) / columns - CardGap), height);
        collectibleHolder.Height = rows * (height + CardGap) - CardGap;
    }
}
