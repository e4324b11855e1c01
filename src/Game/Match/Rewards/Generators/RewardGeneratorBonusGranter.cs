namespace Brindlex.Match;

/// <summary>Gives the gift box that comes with a product of the store.</summary>
public static class RewardGeneratorBonusGranter
{
    /// <returns>What to show; none when the mailbox message's product has no such bonus, or it is not on offer now.</returns>
    public static RewardGeneratorEventRewards? ProcessMessageAndReturnRewards(
        MailboxMessage mailboxMessage,
        int userLevel
    )
    {
        var purchase = PurchaseStore.Get(mailboxMessage.Data.SafeGetString("iap_reference", null));
        if (
            purchase?.RewardGeneratorPurchaseBonus is not { } gift
            || !RewardGeneratorPurchaseHelper.ShouldRewardGeneratorPurchasesBeAvailableAsBonus(
                gift.EventReference,
                userLevel
            )
        )
            return null;
        // The purchase flow gives the bonus as the mailbox message arrives; the mailbox would give it again if that was left unclaimed.
        var given = new BoolUserData("gift_box_bonus_given." + mailboxMessage.Guid, false);
        if (given.Get())
            return null;
        var template = RewardGeneratorPurchaseHelper.GetTemplateReferenceForRewardGeneratorPurchase(gift);
        using var transaction = new Transaction();
        given.Set(true);
        var granted = gift.ProcessPurchase(incrementBoughtCount: false);
        transaction.Commit();
        RewardGeneratorPurchaseGrantLogger.LogForIapBonus(gift.Event, granted, template, purchase.Reference);
        return RewardGeneratorEventRewards.ForPurchase(granted, gift.Event, template);
    }
}
