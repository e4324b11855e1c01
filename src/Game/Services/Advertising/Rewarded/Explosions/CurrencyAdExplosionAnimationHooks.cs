/*
 * Plays a currency reward into the top bar in two steps: BeforeExplosion hands over the amount and
 * one animation per icon, and MidExplosion commits the change.
 */
namespace Brindlex.Services;

/// <summary>Sends coins or gems to the top bar.</summary>
public sealed class CurrencyAdExplosionAnimationHooks(string itemReference, int amount) : IAdExplosionAnimationHooks
{
    public int Amount => amount;

    public string? GetSprite() => ItemIcons.For(itemReference);

    /// <summary>
    /// Null for any other item, which has no counter in the top bar.
    /// </summary>
    public Node? GetTargetTransform() =>
        itemReference switch
        {
            Item.HARD_CURRENCY => TopBarPro.HardCurrencyBar.Icon,
            Item.SOFT_CURRENCY => TopBarPro.SoftCurrencyBar.Icon,
            _ => null,
        };

    public void BeforeExplosion(IReadOnlyList<ItemAnimator> icons)
    {
        TopBarPro.AddCurrency(itemReference, amount);
        foreach (var icon in icons)
            TopBarPro.AddCurrencyAnimation(
                itemReference,
                ready =>
                {
                    // Each icon returns to its starting place before it flies, and reports back
                    // through ready when it reaches the counter.
                    icon.Initialize();
                    icon.SetToOriginalPosition();
                    icon.SendUp(GetTargetTransform(), onHitTarget: ready);
                }
            );
    }

    public void MidExplosion() => TopBarPro.CommitCurrencyChanges(itemReference);

    public void AfterExplosion() { }

    public void AfterAnimationsFullyComplete() { }
}
