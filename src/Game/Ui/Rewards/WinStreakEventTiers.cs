/*
 * Splits its height into equal bands, one for each tier, and moves the avatar between them.
 * Initialize comes first, since the marker is placed by the number of tiers it stores.
 */
namespace Brindlex.Ui;

/// <summary>The ladder of a streak, the highest rung on top, with the player's picture on theirs. The rungs share its height.</summary>
public sealed class WinStreakEventTiers : Node
{
    const float TWEEN_TIER_CHANGE_TIME = .7f;

    static readonly Skin even = Kit.Well,
        odd = Kit.Plate with { Radius = 20 };

    readonly Node rungs = new();
    readonly SelfUpdatingAvatar marker = new() { Active = false };
    int tiers = 1;

    public WinStreakEventTiers() => Children = [rungs, marker];

    public void Initialize(int numTiers)
    {
        // At least 1, as it is divided by. The loop uses numTiers itself, so 0 makes no rungs.
        tiers = Math.Max(1, numTiers);
        rungs.DestroyChildren();
        for (var tier = numTiers; tier >= 1; tier--)
            rungs.Add(
                new Box
                {
                    Skin = tier % 2 == 0 ? even : odd,
                    Place = new((0, (tier - 1f) / tiers), (1, (float)tier / tiers), (0, 3), (0, -3)),
                    Children = [new ZText(WinStreakTier.Wins(tier)) { Place = Fill(left: 64) }],
                }
            );
    }

    public void HighlightCurrentTier(int currentTier)
    {
        // Below tier 1 the player has no rung, so the marker is hidden.
        marker.Active = currentTier >= 1;
        PlaceMarker(currentTier);
    }

    public void HighlightCurrentTierThenAnimateChange(int initialTier, int newTier, Action? onComplete)
    {
        marker.Active = true;
        PlaceMarker(initialTier);
        if (initialTier == newTier)
            onComplete?.Invoke();
        else
            this.Animate(initialTier, newTier, TWEEN_TIER_CHANGE_TIME, PlaceMarker, Ease.InOutCubic).Then(onComplete);
    }

    /// <summary>
    /// Half a tier less gives the middle of a band: tier 3 of 4 lies at 2.5 / 4 = .625. Fractions
    /// let the animation pass between rungs.
    /// </summary>
    void PlaceMarker(float tier) => marker.Place = Anchored((0, (tier - .5f) / tiers), 64, 64, x: 40);
}
