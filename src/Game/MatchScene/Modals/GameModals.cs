/*
 * Hosts the modals of a match and routes purchases, subscriptions and store visits to their flows.
 * Impulse purchases start an ImpulsePurchaseFlow on this host, while subscription calls and the
 * store logger go to the inherited PurchaseFlow.
 */
namespace Brindlex.MatchScene;

/// <summary>The modal host of a match. The modals of the board, the clue and the results are in the files beside this one.</summary>
public sealed partial class GameModals : ShopModalHost
{
    public void BeginImpulsePurchaseFlow(ImpulsePurchaseModalData data)
    {
        // Challenge energy has its own heart flow, and GoToStore reaches it as well, since it
        // comes through here.
        if (data.InputItemReference == ChallengeEnergyStore.ITEM_REFERENCE)
            BeginHeartPurchaseFlow();
        else
            new ImpulsePurchaseFlow(this).Begin(data);
    }

    public void BeginImpulsePurchaseFlowThroughOfferModal(
        ImpulsePurchaseModalData data,
        Func<List<PlayerOffer>> getPlayerOffers
    ) => new ImpulsePurchaseFlow(this).BeginThroughOfferModal(getPlayerOffers, data);

    public void ShowSubscriptionBenefitsModal(Action subscribeAction, Action playAd) =>
        PurchaseFlow.ShowSubscriptionsBenefitsModal(
            subscribeAction,
            SubscriptionBenefitsModal.DisplayMode.InterstitialAds,
            null,
            playAd
        );

    /// <summary>
    /// The message is not read; its arrival alone confirms the subscription.
    /// </summary>
    public void SubscriptionConfirmed(MailboxMessage message) => PurchaseFlow.SubscriptionConfirmed();

    public void SetStoreLogger(IStoreLogger storeLogger) => PurchaseFlow.Logger = storeLogger;

    public override void GoToStore(string itemReference)
    {
        // Has to come first, or it would close the purchase modals as well.
        CloseAll();
        BeginImpulsePurchaseFlow(new() { InputItemReference = itemReference });
    }

    protected override void Created() => HouseAdPanel.AddTo(modalView);
}
