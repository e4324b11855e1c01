namespace Brindlex.Shop;

/// <summary>
/// Runs a purchase from the tap to the claim. What costs the game's own currencies is charged here and nowhere else;
/// what is priced in dollars is paid at the till. Either way the goods come as mail, so that they are not
/// lost if the game ends before they are claimed.
/// </summary>
public sealed partial class PurchaseFlow(ShopModalHost modals) : Component
{
    /// <summary>A quicker answer needs no "please wait".</summary>
    const double SecondsBeforeWaitShows = .4;

    /// <summary>The orders whose goods have not been shown yet, by the purchase that their mail names.</summary>
    readonly Dictionary<string, PurchaseFlowData> orders = [];
    bool waitingForServer;

    public IStoreLogger? Logger { get; set; }

    /// <summary>It is between two of its screens.</summary>
    public bool IsBusy => waitingForServer || claimsOnTheirWay > 0;

    public void Begin(PurchaseFlowData purchaseData)
    {
        if (waitingForServer)
            return;
        Logger?.StoreProductClick(
            purchaseData.Purchase.Reference,
            purchaseData.OfferChoiceReference,
            purchaseData.Context
        );
        if (purchaseData.SkipConfirmation)
            Confirm(purchaseData);
        else
            WaitForServer(Upload, () => ShowConfirmation(purchaseData));
    }

    /// <summary>The benefits have been shown, so it leads straight to the till.</summary>
    public void CheckOrBuySubscription(Purchase purchase, PurchaseSource source)
    {
        if (!new PlayerSubscription(purchase).Active)
            Begin(new(new PurchaseRequestData(purchase)) { Source = source, SkipConfirmation = true });
    }

    public void CompletePurchase(Purchase purchase, Action<Purchase>? customGrant)
    {
        bool paid;
        using (var transaction = new Transaction())
        {
            paid = purchase.ChargeFor();
            if (paid && customGrant != null)
                customGrant(purchase);
            else if (paid)
                CreatePurchaseMailboxMessage(
                    purchase.Reference,
                    purchase.PurchaseReward!.RewardReference,
                    purchase.PurchaseReward.Quantity
                );
            transaction.Commit();
        }

        if (!paid)
            ShowNotEnoughCurrencyModal(purchase.InputItemReference, purchase.Reference);
        else if (customGrant != null)
            TopBarPro.UpdateContents();
        else
            BrindlexLogger.PurchaseSpend(purchase);
    }

    public static void CreatePurchaseMailboxMessage(string purchaseReference, string itemReference, int quantity)
    {
        // The mailbox takes equal messages of one instant for a single one.
        var type = MailboxMessage.MessageTypes.SoftCurrencyPurchase;
        var taken = MailboxMessageStore
            .AllMessagesOfType(type)
            .Concat(MailboxMessageStore.AllReadMessagesOfType(type))
            .ToList();
        var received = Tollver.DateFromString(Tollver.StringFromDate(SystemTime.ToDeviceTime(SystemTime.Now)));
        while (taken.Exists(message => message.ReceivedDate == received))
            received = received.AddMilliseconds(1);
        MailboxMessageStore.Create(
            type,
            new PurchaseMailboxData("Item", itemReference, purchaseReference, quantity, 0, null, null),
            received
        );
    }

    public void ShowNotEnoughCurrencyModal(string inputItemReference, string purchaseReference)
    {
        modals.ShowCurrencyWarnModal(
            new() { CurrencyItemReference = inputItemReference, Description = new("lobby.cannot_afford_purchase") }
        );
        BrindlexLogger.NotEnoughGoldBarsPopUpShown(purchaseReference);
    }

    public void ShowRemoveAdsOfferModal(PlayerOffer offer, Action<OfferChoice> buyAction, Action? onDismiss) =>
        modals.ShowNew(
            new PurchaseConfirmationModal(),
            (modal, close) =>
                modal.InitializeRemoveAdsPromotion(offer, buyAction, onDismiss, close(force: true), close(), modals)
        );

    protected override void Destroyed() => UnregisterMailboxCallbacks();

    void ShowConfirmation(PurchaseFlowData asked) =>
        modals.ShowNew(
            new PurchaseConfirmationModal(),
            (modal, close) =>
                modal.InitializePurchaseConfirmation(
                    new(asked),
                    asked.Context,
                    Logger,
                    close(() => Confirm(asked), force: true),
                    close(),
                    modals
                ),
            [TopBarPro.Instance]
        );

    void Confirm(PurchaseFlowData confirmed)
    {
        Logger?.StoreProductPurchaseButtonClick(
            confirmed.Purchase.Reference,
            confirmed.OfferChoiceReference,
            confirmed.Context,
            confirmed.Source
        );
        modals.CloseSpinnerTokenPurchaseModal();
        RegisterMailboxCallbacks();
        orders[confirmed.Purchase.Reference] = confirmed;
        if (confirmed.OnlyDuring?.Finish < SystemTime.Now)
            ShowFailure("till.not_for_sale");
        else if (confirmed.Purchase.InAppPurchase)
            OpenTill(new TillOrder(confirmed));
        else
            CompletePurchase(confirmed.Purchase, confirmed.CustomGrant);
    }

    /// <summary>The server sells an offer only to a player whose uploaded data holds it.</summary>
    void OpenTill(TillOrder order)
    {
        BrindlexLogger.IapRequest(order.Logged);
        WaitForServer(UploadForOrder, () => WaitForServer(done => order.AskPrice(this, done), ShowTill));

        void UploadForOrder(Action<bool> done) =>
            Upload(uploaded =>
            {
                if (!uploaded)
                    BrindlexLogger.IapFailure(order.Logged, "server_fail");
                done(uploaded);
            });

        void ShowTill()
        {
            if (order.Quote != null)
                modals.ShowNew(new TillModal(), (till, close) => till.Initialize(order, close(), close(force: true)));
            else if (!modals.IsOpen<ItemClaimModal>() && !IsBusy)
                ShowFailure("till.not_for_sale");
        }
    }

    static void Upload(Action<bool> done) => Vesker.CheckAuth(() => done(true), () => done(false));

    /// <param name="request">Calls its argument with whether the server answered.</param>
    void WaitForServer(Action<Action<bool>> request, Action next)
    {
        waitingForServer = true;
        var showWait = Schedule(SecondsBeforeWaitShows, () => modals.ShowProcessingModal("please_wait"));
        request(answered =>
        {
            if (!this.Exists())
                return;
            waitingForServer = false;
            showWait?.Stop();
            modals.CloseProcessingModal();
            if (answered)
                next();
            else
                ShowFailure("store.no_connection");
        });
    }

    void ShowFailure(string reasonKey) =>
        modals.ShowInformationModal(new() { Description = new(reasonKey), Emotion = VeskerEmotion.OhWell });
}
