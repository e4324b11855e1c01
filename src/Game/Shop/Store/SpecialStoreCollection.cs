/*
 * Builds a card for each subscription, for the set offer and for each further offer, and shows
 * them in a looping carousel. Initialize stores the source and the callbacks, then
 * RefreshPurchases rebuilds the whole list. Later a provided offer, an activation, an expired card
 * or a changed club status leads to the same rebuild.
 */
namespace Brindlex.Shop;

/// <summary>
/// The carousel of membership, set offer and offers, 640 by 340 with its dots below that. It keeps itself up to date,
/// and hides when it has no card.
/// </summary>
public sealed class SpecialStoreCollection : Node, IStoreCollection
{
    const double SecondsBetweenLooks = .2;

    readonly GenericCarousel carousel;
    List<SpecialShopDisplay> display = [];
    ISpecialStoreItems? storeItems;
    Action<OfferChoice> buyAction = null!;
    Action<Purchase>? clickSubscriptionAction;
    Action? openSetLtoModal;
    ClubJoinStatus previousClubStatus;
    /// <summary>
    /// True only while RefreshPurchases sets Active, so that an Activated call caused by that does
    /// not start a second rebuild.
    /// </summary>
    bool rebuilding;

    public SpecialStoreCollection()
    {
        Place = Centre(640, 340);
        carousel = Add(
            new GenericCarousel
            {
                TransitionTime = .3f,
                LoopEnabled = true,
                AutoScrollPeriod = 7,
                DotsPlace = AcrossBottom(-16, 20),
            }
        );
    }

    public void Initialize(
        ISpecialStoreItems items,
        Action<OfferChoice> buy,
        Action<Purchase>? clickSubscription = null,
        Action? openSetLto = null
    )
    {
        storeItems = items;
        buyAction = buy;
        clickSubscriptionAction = clickSubscription;
        openSetLtoModal = openSetLto;
        previousClubStatus = PlayerClub.Status;
        RefreshPurchases();
    }

    public bool IsEmpty() => display.Count == 0;

    public void RefreshPurchases()
    {
        // The offer event and Activated can come before Initialize, when there is nothing to build
        // from.
        if (storeItems == null)
            return;
        // The card in view is remembered by its reference because its index may shift: if a card
        // before index 2 goes, it is found again at 1. If it is gone itself, FindIndex gives -1
        // and Max turns that into the first card.
        var shown = display.ElementAtOrDefault(carousel.CurrentCarouselIndex)?.Reference;
        display = [.. Cards(storeItems)];
        foreach (var card in display)
            card.Place = TopCentre(24, card.Width, card.Height);
        carousel.Initialize(display);
        carousel.SelectCarouselItem(Math.Max(0, display.FindIndex(card => card.Reference == shown)), animate: false);
        rebuilding = true;
        Active = !IsEmpty();
        rebuilding = false;
    }

    protected override void Created() => OfferManager.OnOfferProvided += RefreshPurchases;

    protected override void Activated()
    {
        Repeat(SecondsBetweenLooks, LookForChanges, first: SecondsBetweenLooks);
        if (!rebuilding)
            RefreshPurchases();
    }

    /// <summary>
    /// The event would otherwise keep a reference to the destroyed node and go on calling it.
    /// </summary>
    protected override void Destroyed() => OfferManager.OnOfferProvided -= RefreshPurchases;

    IEnumerable<SpecialShopDisplay> Cards(ISpecialStoreItems items)
    {
        foreach (var subscription in items.GetSubscriptions())
            yield return new ShopSubscriptionDisplay(subscription, clickSubscriptionAction);
        if (items.GetSetLTO() is { } set)
        {
            // A set offer without a banner is logged and left out, and the other cards still
            // appear.
            if (set.StoreBanner() is { } banner)
                yield return new ShopSetLtoDisplay(set, banner, openSetLtoModal);
            else
                Log.Exception(
                    "SetLtoStoreException",
                    $"The store banner template of the set offer {set.Reference} is missing"
                );
        }
        foreach (var offer in items.GetLTOs())
            yield return SpecialShopDisplay.ForOffer(offer, buyAction);
    }

    void LookForChanges()
    {
        var clubStatus = PlayerClub.Status;
        // This branch leaves previousClubStatus as it was, so a status change at the same moment
        // still gets its own rebuild at a later look.
        if (display.Exists(card => card.Expired))
            RefreshPurchases();
        else if (clubStatus != previousClubStatus && !IsEmpty())
        {
            previousClubStatus = clubStatus;
            RefreshPurchases();
        }
    }
}
