namespace Brindlex.Shop;

/// <summary>Gathers the mail of a purchase that the server has granted, and hands it to the screen that shows it.</summary>
public sealed class IapMessageHandler(
    Action<List<MailboxMessage>, Action?> showItemClaimModal,
    Action<List<MailboxMessage>> showSubscribedModal,
    Action<RewardGeneratorEventRewards> showRewardGeneratorGrantModal
)
{
    List<MailboxMessage> purchaseRewardsFound = [];

    /// <summary>An offer comes as one message for each of its goods; they are shown together.</summary>
    public void Handle(MailboxMessage message)
    {
        // A command that failed half-way has taken its mail back.
        purchaseRewardsFound.RemoveAll(found => ItemClaimModalData.Waiting(found) == null);
        purchaseRewardsFound.Add(message);
        if (purchaseRewardsFound.Count != ExpectedCount(message.CastData<PurchaseMailboxData>()))
            return;
        var bonus = RewardGeneratorBonusGranter.ProcessMessageAndReturnRewards(message, Vesker.User.Level);
        showItemClaimModal(purchaseRewardsFound, bonus == null ? null : () => showRewardGeneratorGrantModal(bonus));
        purchaseRewardsFound = [];
    }

    public void HandleNoAdsLto(MailboxMessage message) => showItemClaimModal([message], null);

    public void HandleDrip(MailboxMessage message) => showItemClaimModal([message], null);

    public void HandleSubscription(MailboxMessage message) => showSubscribedModal([message]);

    static int ExpectedCount(PurchaseMailboxData goods)
    {
        var offer = OfferGroupStore.GetOffer(goods.OfferReference);
        var choice =
            goods.OfferChoiceReference == null
                ? offer?.OfferChoices.FirstOrDefault()
                : offer?.GetChoice(goods.OfferChoiceReference);
        return choice?.Outputs.Count ?? 1;
    }
}
