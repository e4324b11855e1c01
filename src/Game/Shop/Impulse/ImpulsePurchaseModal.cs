/*
 * Sells packs of one item over a match, along with special offers and the subscription. Initialize
 * only keeps the data and actions; OnOpen uses them to fill the collections, start the entry
 * animation and lay everything out. A purchase leaves through the actions, and Refresh runs when
 * its goods are claimed. The bouncing of the packs starts from the entry animation's callback and
 * is stopped on closing.
 */
using System.Collections;

namespace Brindlex.Shop;

/// <summary>
/// Where the store sends its taps, so that it needs no purchase flow of its own. Being required,
/// none can be forgotten by whoever opens it.
/// </summary>
public sealed record ImpulsePurchaseModalActions
{
    public required Action ProgressBarAction { get; init; }
    public required Action OnVipExpiry { get; init; }
    public required Action<PurchaseFlowData> BuyProduct { get; init; }
    public required Action<OfferChoice> BuyOffer { get; init; }
    public required Action<Purchase> BuySubscription { get; init; }
    public required IModalCloseAction Close { get; init; }
}

/// <summary>The store that opens over a match: the packs of the one thing that the player is short of.</summary>
public sealed partial class ImpulsePurchaseModal : Modal
{
    readonly ImpulsePurchaseModalAnimator animator;
    readonly Kiosk kiosk;
    readonly ShopTopSection topSection;
    readonly SpecialStoreCollection specialStoreCollection;
    readonly StoreCollection storeCollection;
    readonly ScrollArea scrollView;
    readonly Column list;
    readonly ZButton closeButton;
    ImpulsePurchaseModalData data = new();
    /// <summary>
    /// Null until Initialize, which must therefore come before OnOpen.
    /// </summary>
    ImpulsePurchaseModalActions actions = null!;
    /// <summary>
    /// Null until the entry animation calls back, so closing may find nothing to stop.
    /// </summary>
    Routine? bouncing;

    public VipDisplay VipDisplay => topSection.VipDisplay;

    public void Initialize(ImpulsePurchaseModalData modalData, ImpulsePurchaseModalActions modalActions)
    {
        data = modalData;
        actions = modalActions;
    }

    public override void OnOpen()
    {
        Bind(closeButton, actions.Close);
        // This list serves only to pick the badges; the collection below is given the item
        // reference instead.
        var packs = PurchaseHelper
            .RetrievePurchasesWithItemReference(data.InputItemReference, Vesker.User)
            .Where(purchase => !purchase.IsPurchaseDrip)
            .ToList();
        // Cleared first, so that opening again does not start with the packs of the last time.
        storeCollection.DestroyAllPurchases();
        storeCollection.Initialize(
            data.InputItemReference,
            PurchaseHelper.CreatePurchaseBadgeDictionary(packs, PurchaseHelper.RetrieveSegmentBadges(Vesker.User)),
            Buy
        );
        storeCollection.HideTitle();
        specialStoreCollection.Initialize(new ImpulseStoreItems(), actions.BuyOffer, actions.BuySubscription);
        animator.AnimateEntry(() => bouncing = Run(BouncePacks()));
        topSection.Initialize(actions.ProgressBarAction, actions.OnVipExpiry);
        // Comes after the collections are filled, because it measures them.
        Arrange();
    }

    public void Refresh()
    {
        // A claim can complete after the store has closed, and then there is nothing to redraw.
        if (!ActiveInScene)
            return;
        specialStoreCollection.RefreshPurchases();
        storeCollection.RefreshPurchases();
        topSection.Refresh();
        Arrange();
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        bouncing?.Stop();
        storeCollection.DisablePurchases();
        animator.AnimateExit(data.Context, data.OnClose);
    }

    /// <summary>
    /// SkipConfirmation stays false, so a pack is confirmed first, unlike an offer.
    /// </summary>
    void Buy(PurchaseRequestData request) =>
        actions.BuyProduct(
            new(request)
            {
                Context = data.Context,
                OnComplete = Refresh,
                VipDisplay = VipDisplay,
                Source = PurchaseSource.ImpulseStore,
            }
        );

    IEnumerator BouncePacks()
    {
        var chance = LookChance.Rand;
        var packs = storeCollection.Purchases;
        // The step is from 1 to Count - 1, so no pack bounces twice running: with four packs,
        // index 3 leads to 0, 1 or 2. A single pack repeats, since anything modulo 1 is 0, and an
        // empty list ends the loop before its first turn.
        for (
            var at = chance.Next(packs.Count);
            packs.Count > 0;
            at = (at + 1 + chance.Next(packs.Count - 1)) % packs.Count
        )
        {
            // Either no pause or one whole second; the next pack is then picked only after this
            // one's bounce has called back.
            yield return Wait.Seconds(chance.Next(2));
            yield return Wait.ForCallback(packs[at].Bounce);
        }
    }
}
