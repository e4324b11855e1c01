/*
 * Runs the store: Initialize builds a section per currency, fills the carousel and sets up the
 * rewarded ad and the VIP strip, and Refresh later brings them up to date. Purchases leave through
 * the callbacks in ShopPanelActions, and their completion comes back as a Refresh. Initialize must
 * come first, as the actions are null until then. Sections found empty are taken out for good, and
 * a notice shows once nothing is left to sell.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>
/// The ways out of the panel to the code that owns buying, claiming and the modals. All are
/// required, so a new one must be supplied wherever the record is created.
/// </summary>
public sealed record ShopPanelActions
{
    public required Action<PurchaseFlowData> BeginPurchaseFlow { get; init; }
    public required Action<OfferChoice> BuyLimitedDeal { get; init; }
    public required Action ShowVipModal { get; init; }
    public required Action OnVipExpiry { get; init; }
    public required Action<Purchase> SubscriptionOnClick { get; init; }
    public required Action OpenSetLtoModal { get; init; }
    public required Action<PurchaseDripHelper> OnPurchaseDripClaim { get; init; }
}

/// <summary>The lobby's store. It charges and grants nothing itself.</summary>
public sealed partial class ShopPanel : Panel
{
    /// <summary>
    /// Matches no currency section, so ScrollTo takes it to the top of the list.
    /// </summary>
    public const string VIP_SECTION_REFERENCE = "vip_section";

    /// <summary>
    /// The order here is the order of the shelves.
    /// </summary>
    static readonly string[] nonLimitedCollectionNames = [Item.SOFT_CURRENCY, Item.HARD_CURRENCY];

    readonly List<StoreCollection> storeCollections = [];
    readonly ShopTopSection topSection;
    readonly SpecialStoreCollection specialStoreCollection;
    readonly ScrollArea scrollView;
    readonly Column list,
        shelves;
    readonly RewardedAdButton rewardedAdButton;
    readonly Node closedNotice;
    ShopPanelActions? actions;
    IRewardedAdController? rewardedAdController;

    public VipDisplay VipDisplay => topSection.VipDisplay;

    /// <summary>While set, the VIP strip goes on showing the points from before the purchase that is being claimed.</summary>
    public bool AwaitsVipPoints { get; set; }

    public void Initialize(ShopPanelActions shopActions, ICommonModalOwner modalOwner)
    {
        actions = shopActions;
        // The actions must be set before this, because AddCollection reads them.
        foreach (var item in nonLimitedCollectionNames)
            Guarded.Run(() => AddCollection(item));

        specialStoreCollection.Initialize(
            new RegularShopItems(),
            actions.BuyLimitedDeal,
            actions.SubscriptionOnClick,
            actions.OpenSetLtoModal
        );

        rewardedAdController = RewardedAdControllerFactory.GetFreeSoftCurrencyPlacement(
            Vesker.User,
            modalOwner,
            new HidingAdButtonView(rewardedAdButton),
            "store_rewarded_ads",
            this
        );
        rewardedAdController.Initialize();
        rewardedAdButton.SetImageWithReference(new FreeCashRewardedAdPlacementLogic().RewardToGrant.RewardReference);
        topSection.Initialize(actions.ShowVipModal, actions.OnVipExpiry);
        // Comes after the sections and the carousel are filled, as it judges them by their
        // contents.
        RemoveEmptyCollections();
    }

    public override void FocusIn()
    {
        NavigationBarAnimator?.SlideUp();
        Refresh();
        BrindlexLogger.StoreScreenEnter();
        foreach (var offer in OfferManager.CurrentlyActiveOffers)
            BrindlexLogger.OfferShownInStore(offer.Offer!);
        // Sets up the ad placement again on each visit; before Initialize there is no controller
        // and this is skipped.
        rewardedAdController?.Initialize();
    }

    public void Refresh()
    {
        // Focus can arrive before Initialize, when there is nothing to refresh.
        if (actions == null)
            return;
        storeCollections.ForEach(collection => collection.RefreshPurchases());
        specialStoreCollection.RefreshPurchases();
        RemoveEmptyCollections();
        if (!AwaitsVipPoints)
            topSection.Refresh();
    }

    /// <summary>To the heading of a currency; anything else leads to the top.</summary>
    public void ScrollTo(string section, Action? onComplete = null)
    {
        // The positions read below are only right once pending layout is done, for instance after
        // sections were removed.
        list.LayOutNow();
        var target = storeCollections.Find(collection => collection.MainItemReference == section);
        // Y grows upwards, so the list's top less the heading's top is how far down the heading
        // lies. With tops at 1000 and 400 and a headroom of 52, the list scrolls 600 - 52 = 548.
        var distance = target == null ? 0 : Top(list) - Top(target) - headroom;
        scrollView.ScrollTo(distance, 1, Ease.OutExpo)!.Then(onComplete);

        static float Top(Node node) => node.CanvasCentre.Y + node.Height / 2;
    }

    public void HighlightDeal() => NavCell?.ShowInfoBubble(GetTranslation("store.special_offer_available"));

    // Also while another panel is open: the lobby's first offer starts after the store is set up, and a paid portion
    // that nobody collects is lost at the end of its day.
    protected override void Activated() =>
        Repeat(
            .25,
            () =>
            {
                // Checked four times a second, so the prompt also goes away soon after the last
                // offer ends or the last portion is claimed.
                if (
                    OfferManager.HasActiveOffer
                    || PurchaseDripHelper.Helpers.Any(portion => portion.IsDripClaimAvailable())
                )
                    SetNotificationPrompt();
                else
                    NavCell?.HideNotificationBubble();
            }
        );

    void AddCollection(string item)
    {
        var purchases = PurchaseHelper.RetrievePurchasesWithItemReference(item, Vesker.User);
        // A drip that was already bought may no longer be among the purchases on sale, yet its
        // portions must stay claimable. It is then looked up among all drips by the reference of
        // the running one.
        var running = PurchaseDripHelper.GetHelperFor(item)?.ActiveDripPurchase?.OriginalPurchaseReference;
        var drip =
            purchases.Find(purchase => purchase.IsPurchaseDrip)
            ?? PurchaseStore.AllDrips().Find(purchase => purchase.Reference == running);
        // The drip gets its own card, so it must not appear among the ordinary purchases as well.
        // If none was found, drip is null and the list stays whole.
        purchases.RemoveAll(purchase => purchase == drip);
        var collection = shelves.Add(new StoreCollection());
        storeCollections.Add(collection);
        collection.Initialize(
            item,
            PurchaseHelper.CreatePurchaseBadgeDictionary(purchases, PurchaseHelper.RetrieveSegmentBadges(Vesker.User)),
            Buy,
            drip,
            actions!.OnPurchaseDripClaim
        );
    }

    /// <summary>
    /// Hands the purchase on together with what the flow needs from this panel. With the design
    /// feature on, the strip may be scrolled out of sight, so the list goes to the top before VIP
    /// points are claimed, and next runs after the scroll.
    /// </summary>
    void Buy(PurchaseRequestData request) =>
        actions!.BeginPurchaseFlow(
            new(request)
            {
                VipDisplay = VipDisplay,
                BeforeVipClaim = Feature.Enabled(Feature.StoreDesignChanges)
                    ? next => ScrollTo(VIP_SECTION_REFERENCE, next)
                    : null,
                OnComplete = () =>
                {
                    // Refresh goes first, so that the search for the drip's card sees the sections
                    // as they are after the purchase.
                    Refresh();
                    if (request.Purchase.IsPurchaseDrip)
                        LeadToFirstPortion(request.Purchase);
                },
            }
        );

    void LeadToFirstPortion(Purchase purchase)
    {
        // A section without a drip yields null, which is not true, and is passed over. If no card
        // sells this purchase, the list stays where it is.
        if (storeCollections.Find(collection => collection.Drip?.Sells(purchase) == true)?.Drip is { } card)
            scrollView.ScrollTo(card, 1, Ease.OutExpo);
    }

    void RemoveEmptyCollections()
    {
        // FindAll returns a separate list, so removing from storeCollections inside the loop is
        // allowed.
        foreach (var empty in storeCollections.FindAll(collection => collection.IsEmpty()))
        {
            // Refresh won't bring a removed section back; sections are added only in Initialize.
            storeCollections.Remove(empty);
            empty.Destroy();
        }
        // The rewarded ad doesn't count here: the notice depends on sections and carousel alone.
        closedNotice.Active = storeCollections.Count == 0 && specialStoreCollection.IsEmpty();
    }

    /// <summary>The button is there only while an advertisement is.</summary>
    sealed class HidingAdButtonView(RewardedAdButton button) : IRewardedAdButtonView
    {
        /// <summary>
        /// Switches the button's Container, not the button itself.
        /// </summary>
        public void InitializeAsLoaded() => button.Container.Active = true;

        public void InitializeAsNotLoaded() => button.Container.Active = false;

        public void SetOnClick(Action tryWatchAd) => button.SetOnClick(tryWatchAd);
    }
}
