namespace Brindlex.Data;

/// <summary>An event's reward; soft currency grows with the collectible tier that was complete when the event began.</summary>
public sealed class EventRewardOutput(Reward reward, int collectibleTier) : Reward(reward)
{
    public override int Quantity =>
        (int)(
            RewardReference == Item.SOFT_CURRENCY
                ? PurchaseStore.ApplyCurrencyConversionBonus(RewardQuantity, collectibleTier)
                : RewardQuantity
        );
}
