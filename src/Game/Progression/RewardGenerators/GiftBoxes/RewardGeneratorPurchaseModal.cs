/*
 * Sells an event's gift boxes in a row of offers. Initialize must run before the modal opens,
 * since OnOpen and Update use the close action and the event stored there. A tap on a row goes
 * through Buy to the purchase flow, which receives Grant as its custom grant. Grant gives out the
 * contents, logs them and starts the animation, and when that ends the rows are filled afresh or
 * the modal closes.
 */
using static Brindlex.Data.RewardGeneratorPurchaseHelper;

namespace Brindlex.Progression;

/// <summary>An event's gift boxes, for gems.</summary>
public sealed class RewardGeneratorPurchaseModal : Modal
{
    const int Places = 3;

    /// <summary>
    /// Rows are 172 wide and start at 20, 204 and 388, which leaves a gap of 12 between them.
    /// </summary>
    readonly PurchaseRow[] purchaseTemplates = Make(
        Places,
        i => new PurchaseRow(172, 272) { Place = At(20 + i * 184, 150, 172, 272) }
    );
    readonly ZText subtitle = new("", 20) { Place = Across(66, 64, 40) };
    readonly ShowBox box;
    IModalCloseAction closeAction = null!;
    Action<PurchaseFlowData> purchaseAction = null!;
    Action<RewardGeneratorEventRewards, Action> animateRewardGeneratorGrant = null!;
    Event currentEvent = null!;
    Action? onClose;

    public RewardGeneratorPurchaseModal()
    {
        Overlay.Skin = Kit.DeepDim;
        var gifts = Heap.Fanned("gift", 2);
        gifts.Place = TopCentre(40, 312, 260);
        Content.Add(box = new ShowBox(450, above: gifts) { Children = [subtitle, .. purchaseTemplates] });
    }

    /// <param name="onClose">Follows every way out, the back key too.</param>
    public void Initialize(
        IModalCloseAction closeAction,
        Action<PurchaseFlowData> purchaseAction,
        Action<RewardGeneratorEventRewards, Action> animateRewardGeneratorGrant,
        Event currentEvent,
        Action? onClose
    )
    {
        this.closeAction = closeAction;
        this.purchaseAction = purchaseAction;
        this.animateRewardGeneratorGrant = animateRewardGeneratorGrant;
        this.currentEvent = currentEvent;
        this.onClose = onClose;
        // The event must have a journey collection, because the name and the look of the sign come
        // from it.
        var collection = currentEvent.JourneyCollection!;
        var generatorName = collection.GenericRewardGeneratorName();
        box.Sign.ApplyLook(
            collection,
            TranslationStore.GetTranslation("reward_generator.purchase_flow.title", generatorName)
        );
        subtitle.Text = TranslationStore.GetTranslation("reward_generator.purchase_flow.subtitle", generatorName);
        SetUpOffers();
    }

    public override void OnOpen()
    {
        Bind(box.Close, closeAction);
        Bind(Overlay, closeAction);
    }

    public override void OnClose() => onClose?.Invoke();

    protected override void Update()
    {
        // An event can end while its offers are on screen; the modal then closes itself.
        if (!currentEvent.Active)
            closeAction.Invoke();
    }

    void SetUpOffers()
    {
        var purchases = GetAssociatedPurchasesForEvent(currentEvent.Reference);
        foreach (var (index, view) in purchaseTemplates.Index())
        {
            // Set before the `continue`, so that a row without an offer is hidden and not left
            // with old contents. With two purchases, index 2 becomes inactive and is then skipped.
            view.Active = index < purchases.Count;
            if (purchases.ElementAtOrDefault(index) is not { RewardGeneratorPurchase: { } gift } purchase)
                continue;
            // A box that can't be bought, or would bring this player nothing of value, keeps its
            // row and is marked as sold out.
            view.Set(
                purchase,
                Buy,
                GetTemplateReferenceForRewardGeneratorPurchase(gift),
                isSoldOut: !gift.AvailableForPurchase || !IsPurchaseValuableForPlayer(gift)
            );
        }
    }

    void Buy(PurchaseRequestData request) =>
        purchaseAction(
            new(request)
            {
                OverridePurchaseIconSprite = currentEvent.Icon(),
                CustomGrant = Grant,
                OnlyDuring = currentEvent,
            }
        );

    void Grant(Purchase purchase)
    {
        var gift = purchase.RewardGeneratorPurchase!;
        var template = GetTemplateReferenceForRewardGeneratorPurchase(gift);
        // The contents are granted here, before the animation, which merely receives the result to
        // show.
        var granted = gift.ProcessPurchase(incrementBoughtCount: true);
        RewardGeneratorPurchaseGrantLogger.LogEventStorePurchase(
            currentEvent,
            granted,
            purchase.Cost,
            template,
            purchase.Reference
        );
        animateRewardGeneratorGrant(
            RewardGeneratorEventRewards.ForPurchase(granted, currentEvent, template),
            () =>
            {
                // Runs after the animation. SetUpOffers asks for availability again, so the box
                // just bought can turn up as sold out.
                if (ArePurchasesAvailableToBuyForEvent(currentEvent.Reference))
                    SetUpOffers();
                else
                    closeAction.Invoke();
            }
        );
    }
}
