namespace Brindlex.Progression;

/// <summary>The gift boxes that a reward-generation event sells.</summary>
public static class RewardGeneratorPurchaseHelper
{
    /// <summary>Cheapest first, and in the catalogue's order at equal cost: a box's place is its identity.</summary>
    public static List<Purchase> GetAssociatedPurchasesForEvent(string eventReference)
    {
        var sorted = new List<Purchase>();
        foreach (var purchase in PurchaseStore.GetPurchasesWithRewardModel(Reward.Model.RewardGeneratorPurchase))
            if (GiftBoxOf(purchase)?.EventReference == eventReference)
                sorted.Insert(sorted.FindLastIndex(other => other.Cost <= purchase.Cost) + 1, purchase);
        return sorted;
    }

    /// <summary>None without a current event, and for a tier beyond its boxes.</summary>
    public static RewardGeneratorPurchase? GetRewardGeneratorPurchaseForTier(string rewardGeneratorTierReference)
    {
        if (JourneyCollectionStore.CurrentRewardGeneratorEvent() is not { } current)
            return null;
        var boxes = GetAssociatedPurchasesForEvent(current.Reference);
        return
            RewardGeneratorTierStore.Get(rewardGeneratorTierReference)?.RewardTier is >= 0 and int tier
            && tier < boxes.Count
            ? GiftBoxOf(boxes[tier])
            : null;
    }

    static RewardGeneratorPurchase? GiftBoxOf(Purchase purchase) =>
        RewardGeneratorPurchaseStore.Get(purchase.RewardReference?.RewardReference);
}
