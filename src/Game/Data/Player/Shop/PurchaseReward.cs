/*
 * Adds the player's bonuses to a purchase's reward quantity through PurchaseBonuses, except for
 * reward generators, which report their maximum output.
 */
namespace Brindlex.Data;

/// <summary>The reward of a purchase, with the player's bonuses.</summary>
public sealed class PurchaseReward(Reward reward) : Reward(reward)
{
    /// <summary>
    /// Without bonuses; this is what a drip divides into portions.
    /// </summary>
    public int RawQuantity => RewardQuantity.RoundToNearestInt();
    public int BonusHardCurrencyFromVIP => Bonuses.BonusHardCurrencyFromVIP;
    public Item? Item => ItemStore.Get(RewardReference);

    public override int Quantity =>
        RewardModel == Model.RewardGeneratorPurchase
            ? RewardGeneratorPurchaseStore.Get(RewardReference)?.RewardGeneratorMaxOutputQuantity ?? 0
            : Bonuses.Apply();

    /// <summary>
    /// Built anew at each read.
    /// </summary>
    PurchaseBonuses Bonuses => new(RewardReference, RewardQuantity);
}
