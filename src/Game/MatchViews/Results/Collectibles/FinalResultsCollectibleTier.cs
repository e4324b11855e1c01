/*
 * Lays out a grid with one entry for every collectible in the store, granted or not, and finds
 * entries by their reference. The animator it creates asks it for an entry's icon as the target of
 * a flight, and on landing tells it to count that entry up. Initialize has to fill the grid first,
 * since an unknown reference yields null and no update.
 */
namespace Brindlex.MatchViews;

/// <summary>The whole collection on its way to the next tier. Unseen until its <see cref="Animator"/> plays.</summary>
public sealed class FinalResultsCollectibleTier : Box
{
    readonly Grid entries;
    readonly List<FinalResultsTierCollectible> collectibles = [];

    public FinalResultsCollectibleTier()
    {
        Skin = Kit.Panel;
        Place = Centre(600, 280);
        Alpha = 0;
        Children =
        [
            new ZText(TranslationStore.GetTranslation("results.collection"), 20, Kit.Lilac)
            {
                Place = Across(14, 32, 24),
            },
            entries = new Grid(65, 96, spacing: 6, columns: 8) { Place = Fill(19, 58, 19, 20) },
        ];
        Animator = AddComponent(new ResultsCollectibleTierAnimator(this));
    }

    public ResultsCollectibleTierAnimator Animator { get; }

    /// <summary>
    /// Appends to the grid without clearing it, so it is meant for one call per panel.
    /// </summary>
    public void Initialize(CollectiblesGrantedBySource granted, int highestCompleteTier)
    {
        foreach (var reference in CollectibleStore.AllKeys())
        {
            var entry = entries.Add(new FinalResultsTierCollectible());
            entry.Initialize(reference, highestCompleteTier, granted.TotalQuantity(reference));
            collectibles.Add(entry);
        }
    }

    public Node? GetRectTransformForCollectibleType(string reference) => Entry(reference)?.IconUiRect;

    public void UpdateCollectibleQuantity(string reference) => Entry(reference)?.TweenQuantityIncrease();

    FinalResultsTierCollectible? Entry(string reference) =>
        collectibles.Find(entry => entry.SubjectReference == reference);
}
