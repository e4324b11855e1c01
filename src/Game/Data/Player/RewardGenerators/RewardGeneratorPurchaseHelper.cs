namespace Brindlex.Data;

/// <summary>The gift boxes that a reward-generation event sells.</summary>
public static class RewardGeneratorPurchaseHelper
{
    public const string TemplatePrefix = "reward_generator_purchase_giftbox_";

    /// <summary>Cheapest first, and in the reference data's order at equal cost: a box's place is its identity.</summary>
    public static List<Purchase> GetAssociatedPurchasesForEvent(string eventReference) =>
        [
            .. PurchaseStore
                .GetPurchasesWithRewardModel(Reward.Model.RewardGeneratorPurchase)
                .Filter(purchase => purchase.RewardGeneratorPurchase?.EventReference == eventReference)
                .OrderBy(purchase => purchase.Cost),
        ];

    /// <summary>None without a current event, and for a tier beyond its boxes.</summary>
    public static RewardGeneratorPurchase? GetRewardGeneratorPurchaseForTier(string rewardGeneratorTierReference)
    {
        if (JourneyCollectionStore.CurrentRewardGeneratorEvent() is not { } current)
            return null;
        var boxes = GetAssociatedPurchasesForEvent(current.Reference);
        return
            RewardGeneratorTierStore.Get(rewardGeneratorTierReference)?.RewardTier is >= 0 and int tier
            && tier < boxes.Count
            ? boxes[tier].RewardGeneratorPurchase
            : null;
    }

    public static bool ArePurchasesAvailableToBuyForEvent(string eventReference) =>
        GiftBoxesOf(eventReference).Exists(gift => gift.AvailableForPurchase) && !IsEventMaxedOut(eventReference);

    /// <summary>Generators of which the player has no record yet do not count.</summary>
    public static bool IsEventMaxedOut(string eventReference) =>
        PlayerRewardGeneratorStore.GetByEvent(eventReference) is { Count: > 0 } records
        && records.TrueForAll(record => record.IsQuantityMaxedOut);

    public static bool ShouldRewardGeneratorPurchasesBeAvailableAsBonus(string eventReference, int userLevel) =>
        JourneyCollectionStore.CurrentRewardGeneratorEvent(userLevel)?.Reference == eventReference
        && !IsEventMaxedOut(eventReference)
        && Feature.Enabled(Feature.OrnamentEvent)
        && Feature.Enabled(Feature.IapOrnamentGiftbox);

    public static string GetTemplateReferenceForRewardGeneratorPurchase(RewardGeneratorPurchase gift) =>
        TemplatePrefix + GiftBoxesOf(gift.EventReference).IndexOf(gift);

    /// <summary>The cheapest box always is; another only while none of it can go to waste.</summary>
    public static bool IsPurchaseValuableForPlayer(RewardGeneratorPurchase gift)
    {
        if (GiftBoxesOf(gift.EventReference).FirstOrDefault() == gift)
            return true;
        var all = RewardGeneratorStore
            .GetByEvent(gift.EventReference)
            .Sum(generator => generator.MaxCumulativeGenerators);
        var owned = PlayerRewardGeneratorStore
            .GetByEvent(gift.EventReference)
            .Sum(record => Math.Min(record.Quantity, record.RewardGenerator.MaxCumulativeGenerators));
        return all - owned >= gift.RewardGeneratorMaxOutputQuantity;
    }

    static List<RewardGeneratorPurchase> GiftBoxesOf(string eventReference) =>
        GetAssociatedPurchasesForEvent(eventReference).Map(purchase => purchase.RewardGeneratorPurchase!);
}
