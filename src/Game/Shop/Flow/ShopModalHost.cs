namespace Brindlex.Shop;

/// <summary>The modal host of a scene that sells things.</summary>
public abstract class ShopModalHost : ModalHost, ISpinnerTokenPurchaseModalOwner
{
    protected ShopModalHost() => PurchaseFlow = AddComponent(new PurchaseFlow(this));

    public PurchaseFlow PurchaseFlow { get; }

    protected sealed override bool HasStore => true;

    /// <summary>Leaves what is open for the scene's way of buying an item.</summary>
    public abstract void GoToStore(string itemReference);

    public void BeginPurchaseFlow(PurchaseFlowData data) => PurchaseFlow.Begin(data);

    public void BeginHeartPurchaseFlow() => new HeartPurchaseFlow(this).Begin();

    /// <param name="offerOverride">The one offer to show, in place of the others.</param>
    public void ShowOfferModal(
        Action<OfferChoice> buyAction,
        Action? onDismiss,
        Func<List<PlayerOffer>> getPlayerOffers,
        PlayerOffer? offerOverride = null
    ) =>
        ShowNew(
            new OfferModal(),
            (modal, close) =>
                modal.Initialize(buyAction, onDismiss, close(force: true), close(), getPlayerOffers, offerOverride)
        );

    public void ShowSpinnerTokenPurchaseModal(SpinnerTokenPurchaseModalData data)
    {
        // The counter that leads here lies above the boxes of an earlier purchase. What was bought is claimed first.
        if (IsOpen<ItemClaimModal>())
            return;
        Close<PurchaseConfirmationModal>();
        Show<SpinnerTokenPurchaseModal>(
            (modal, close) => modal.Initialize(data, close()),
            [new(TopBarPro.Instance, Interactable: false)]
        );
    }

    public void CloseSpinnerTokenPurchaseModal() => Close<SpinnerTokenPurchaseModal>();

    protected sealed override void OpenStore(string currencyItemReference) => GoToStore(currencyItemReference);
}
