/*
 * Connects the store over a match with the scene's PurchaseFlow. Begin opens the store with its
 * callbacks: packs go straight to Flow.Begin, offers through BuyOffer, and a subscription by way
 * of the benefits screen. BuyOffer takes the VIP display and the refresh from the store's modal,
 * so the store is opened first.
 */
namespace Brindlex.Shop;

/// <summary>Opens the small store over a match, and hands what is picked there to the purchase flow.</summary>
public sealed class ImpulsePurchaseFlow(ShopModalHost modals)
{
    PurchaseFlow Flow => modals.PurchaseFlow;

    public void Begin(ImpulsePurchaseModalData data)
    {
        // A second call keeps the open store and its data; the new data is dropped.
        if (modals.IsOpen<ImpulsePurchaseModal>())
            return;
        modals.Show<ImpulsePurchaseModal>(
            (store, close) =>
                store.Initialize(
                    data,
                    new()
                    {
                        ProgressBarAction = Flow.ShowVipTierModal,
                        OnVipExpiry = Flow.OnVipExpire,
                        BuyProduct = Flow.Begin,
                        BuyOffer = choice => BuyOffer(choice, PurchaseSource.ImpulseStore),
                        BuySubscription = purchase =>
                            Flow.ShowSubscriptionsBenefitsModal(
                                () => Flow.CheckOrBuySubscription(purchase, PurchaseSource.ImpulseStore),
                                SubscriptionBenefitsModal.DisplayMode.Normal
                            ),
                        Close = close(),
                    }
                )
        );
    }

    public void BeginThroughOfferModal(Func<List<PlayerOffer>> getPlayerOffers, ImpulsePurchaseModalData data)
    {
        // The store comes first, so that the offer opens after it and BuyOffer has a store to
        // refresh.
        Begin(data);
        modals.ShowOfferModal(choice => BuyOffer(choice, PurchaseSource.Modal), null, getPlayerOffers);
    }

    public void BuyOffer(OfferChoice choice, PurchaseSource source)
    {
        var store = modals.Modal<ImpulsePurchaseModal>();
        // The copy keeps what ForOffer set, including the skipped confirmation, and adds only the
        // refresh.
        Flow.Begin(PurchaseFlowData.ForOffer(choice, source, store.VipDisplay) with { OnComplete = store.Refresh });
    }
}
