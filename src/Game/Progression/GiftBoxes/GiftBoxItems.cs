/*
 * Lays out the discs of a gift box, throws them out of the box and plays the collectibles into the
 * collection. PrepareClaimableItems must come first: it fills the two lists that the routines
 * ArcOutOf and PlayCollectibleAnimation read. The discs start at scale 0, so they stay unseen
 * until ArcOutOf grows them.
 */
using System.Collections;

namespace Brindlex.Progression;

/// <summary>The contents of a gift box above it: one large disc, or two rows of small ones.</summary>
public sealed class GiftBoxItems : Node
{
    const int MaxItemsPerRow = 3;
    const float Small = 124;
    const float Large = 220;
    const float ArcSeconds = .4f;
    const float Apart = .08f;

    readonly List<GiftBoxItem> shown = [];
    readonly CollectibleRewardsTable collectiblesGranted = new();

    /// <returns>All but the collectibles.</returns>
    public List<GiftBoxItem> PrepareClaimableItems(OrderedDictionary<string, long> claimableItemData)
    {
        foreach (var (index, (reference, quantity)) in claimableItemData.Index())
        {
            // Sums are long but a disc takes an int, so 3,000,000,000 becomes 2,147,483,647.
            var amount = (int)Math.Min(int.MaxValue, quantity);
            var item = Add(
                new GiftBoxItem(reference, amount) { Place = PlaceOf(index, claimableItemData.Count), Scale = 0 }
            );
            shown.Add(item);
            if (item.Collectible != null)
                collectiblesGranted.Add(new CollectibleReward(reference, 1, amount, RewardSource.AnsweredQuestion));
        }
        // Collectibles are left out because PlayCollectibleAnimation handles them.
        return [.. shown.Where(item => item.Collectible == null)];
    }

    public IEnumerator ArcOutOf(Node box)
    {
        Tween? last = null;
        foreach (var (index, item) in shown.Index())
        {
            // The way from the disc's own place to the box. As an offset it puts the disc at the
            // box, and it shrinks to zero.
            var from = item.LocalPositionOf(box) - item.LocalPosition;
            last = item.Animate(
                    0,
                    1,
                    ArcSeconds,
                    part =>
                    {
                        // The two axes shrink at different rates, which bends the path: halfway,
                        // .75 of the sideways distance is left but just .25 of the vertical.
                        item.Offset = (from.X * (1 - part * part), from.Y * (1 - part) * (1 - part));
                        item.Scale = part;
                    }
                )
                .After(.2f + index * Apart);
        }
        // Arcs are equally long and start .08 seconds apart, so the last one started also ends
        // last and waiting for it covers them all.
        yield return last;
    }

    /// <summary>A routine; it ends at once when there is no collectible.</summary>
    public IEnumerator PlayCollectibleAnimation()
    {
        List<FinalResultsCollectible> collectibles =
        [
            .. shown.Select(item => item.Collectible).OfType<FinalResultsCollectible>(),
        ];
        if (collectibles.Count == 0)
            yield break;
        var panel = Add(new FinalResultsCollectibleTier { Place = TopCentre(720, 600, 280) });
        var tier = AchievementHelper.EligibleForCollectibleFirstCompleteSet()
            ? 0
            : PlayerCollectibleStore.HighestCompleteTier;
        panel.Initialize(collectiblesGranted.GetQuantityByCollectible(), tier);
        var landed = false;
        // The routine waits on a flag that this callback sets.
        panel.Animator.BeginAnimation(collectibles, () => landed = true);
        yield return Wait.Until(() => landed);
    }

    static Place PlaceOf(int index, int count)
    {
        if (count == 1)
            return TopCentre(236, Large, Large);
        var first = index < MaxItemsPerRow;
        // The first row takes up to three, the second all the rest: five items make rows of three
        // and two.
        var inRow = first ? Math.Min(count, MaxItemsPerRow) : count - MaxItemsPerRow;
        var column = first ? index : index - MaxItemsPerRow;
        // Discs stand 184 apart unless the row is too wide: three in a viewport of 500 get (500 -
        // 20) / 3 = 160.
        var step = Math.Min(184, (Viewport.Width - 20f) / inRow);
        // Centres the row: in a row of two, the columns lie half a step left and right of the
        // middle.
        var middle = Viewport.Width / 2f + (column - (inRow - 1) / 2f) * step;
        var top =
            count <= MaxItemsPerRow ? 290
            : first ? 204
            : 378;
        return At(middle - Small / 2, top, Small, Small);
    }
}
