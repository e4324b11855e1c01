namespace Brindlex.Progression;

/// <summary>Gives the gift box that comes with a product of the store.</summary>
public static class RewardGeneratorBonusGranter
{
    /// <returns>What to show; none when the letter's product has no such bonus, or it is not on offer now.</returns>
    public static RewardGeneratorEventRewards? ProcessMessageAndReturnRewards(MailboxMessage mailboxMessage, int userLevel)
    {
        var purchase = PurchaseStore.Get(mailboxMessage.Data.SafeGetString("iap_reference", null));
        if (purchase?.RewardGeneratorPurchaseBonus is not { } gift
            || !RewardGeneratorPurchaseHelper.ShouldRewardGeneratorPurchasesBeAvailableAsBonus(gift.EventReference, userLevel))
            return null;
        var template = RewardGeneratorPurchaseHelper.GetTemplateReferenceForRewardGeneratorPurchase(gift);
        var granted = gift.ProcessPurchase(incrementBoughtCount: false);
        RewardGeneratorPurchaseGrantLogger.LogForIapBonus(gift.Event, granted, template, purchase.Reference);
        return RewardGeneratorEventRewards.ForPurchase(granted, gift.Event, template);
    }
}
