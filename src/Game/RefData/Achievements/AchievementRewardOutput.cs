namespace Brindlex.RefData;

/// <summary>An achievement's reward, with soft currency raised by the bonus of the player's collection.</summary>
public sealed class AchievementRewardOutput(Reward reward) : Reward(reward)
{
    public override int Quantity =>
        (int)(
            RewardReference == Item.SOFT_CURRENCY
                ? PurchaseStore.ApplyCurrencyConversionBonus(RewardQuantity)
                : RewardQuantity
        );
}
