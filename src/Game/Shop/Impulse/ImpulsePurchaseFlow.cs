namespace Brindlex.Shop;

/// <summary>Opens the small store and sells what can be paid for in the game's own currencies. A desktop takes no real money.</summary>
public sealed class ImpulsePurchaseFlow(ModalView modalView, ICommonModalOwner modalOwner)
{
    ImpulsePurchaseModal Store => field ??= new();

    public ImpulseStoreLogger? Logger { get; set; }

    public void Begin(ImpulsePurchaseModalData data)
    {
        var wrapped = modalView.Wrap(Store);
        if (modalView.IsOpen(wrapped))
            return;
        Store.Initialize(data, purchase => Confirm(purchase, data.Context), modalView.CreateCloseAction(wrapped));
        modalView.Open(wrapped);
    }

    void Confirm(Purchase purchase, StorePurchaseContext context)
    {
        Logger?.StoreProductClick(purchase.Reference, context);
        if (purchase.InAppPurchase)
        {
            Refuse("impulse_store.no_payments");
            return;
        }
        modalOwner.ShowConfirmationModal(
            new ModalData
            {
                Title = new($"purchase.{purchase.Reference}"),
                Description = new("impulse_store.confirm", purchase.PriceString()),
                ActionButtonText = new("impulse_store.buy"),
                Image = ItemIcons.For(purchase.RewardReference?.RewardReference ?? ""),
            },
            confirmed =>
            {
                if (confirmed)
                    CompletePurchase(purchase, context);
                else
                    Logger?.StoreProductPurchaseCancelButtonClick(purchase.Reference, context);
            }
        );
    }

    void CompletePurchase(Purchase purchase, StorePurchaseContext context)
    {
        Logger?.StoreProductPurchaseButtonClick(purchase.Reference, context);
        if (!purchase.Buy())
        {
            Refuse("lobby.cannot_afford_purchase");
            BrindlexLogger.NotEnoughGoldBarsPopUpShown(purchase.Reference);
            return;
        }
        Audio.Play("purchaseSuccess");
        BrindlexLogger.PurchaseSpend(purchase);
        TopBarPro.UpdateContents();
    }

    void Refuse(string reasonKey)
    {
        Audio.Play("purchaseFailure");
        modalOwner.ShowInformationModal(new ModalData { Description = new(reasonKey), Emotion = VeskerEmotion.OhWell });
    }
}
