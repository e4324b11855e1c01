/*
 * Lays out the packs of one currency in a grid of three columns and, where the player qualifies,
 * adds a daily pack under it. Initialize creates the rows and perhaps the drip, RefreshPurchases
 * updates them in place, and DestroyAllPurchases takes them away. The order of purchases matters,
 * since badges are matched to rows by index. A null purchaseDrip means that there is no daily
 * pack, whatever the reason.
 */
namespace Brindlex.Shop;

/// <summary>The packs of one currency under their heading, and its daily pack below them.</summary>
public sealed class StoreCollection : Column, IStoreCollection
{
    readonly Node titleContainer;
    readonly CurrencyLabel title;
    readonly Grid shelves;
    readonly List<PurchaseRow> purchases = [];
    PurchaseDrip? purchaseDrip;
    PurchaseDripHelper? purchaseDripHelper;

    /// <summary>
    /// With the default of 272 the cells are 284 high, and Initialize takes the 12 off again to
    /// size each row.
    /// </summary>
    public StoreCollection(float packHeight = 272)
        : base(16)
    {
        Place = Across(0, 0);
        FitContent = true;
        Children =
        [
            titleContainer = new Node
            {
                Place = Across(0, 44),
                Children =
                [
                    title = new CurrencyLabel
                    {
                        Place = At(22, 0, 0, 44),
                        Align = TextAlign.Left,
                        Color = Kit.Gold,
                    },
                    new BulbRow { Place = RightMiddle(24, 434, 9), Step = 39 },
                ],
            },
            shelves = new Grid(192, packHeight + 12, spacing: 12, columns: 3)
            {
                Place = Across(0, 0),
                FitContent = true,
            },
        ];
    }

    public IReadOnlyList<PurchaseRow> Purchases => purchases;
    public PurchaseDrip? Drip => purchaseDrip;
    public string MainItemReference { get; private set; } = "";

    /// <summary>
    /// Adds to the rows already there, so call DestroyAllPurchases before filling the same
    /// collection again.
    /// </summary>
    public void Initialize(
        string mainItemReference,
        OrderedDictionary<Purchase, Purchase.BadgeType> purchaseBadgesDictionary,
        Action<PurchaseRequestData> regularBuyAction,
        Purchase? purchaseDripModel = null,
        Action<PurchaseDripHelper>? onDripClaim = null
    )
    {
        var segmented = Feature.Enabled(Feature.SegmentedIAP);
        MainItemReference = mainItemReference;
        title.Initialize(mainItemReference);
        foreach (var (index, (purchase, badge)) in purchaseBadgesDictionary.Index())
        {
            // The cell is higher than its pack, to leave room for the badge of the one below.
            var row = shelves.Add(new Node()).Add(new PurchaseRow(192, shelves.Cell.Y - 12));
            row.Place = TopCentre(0, row.Width, row.Height);
            purchases.Add(row);
            // Only hard currency rows under segmentation get a badge and an icon chosen by
            // position; other rows take the defaults of Set.
            if (segmented && mainItemReference == Item.HARD_CURRENCY)
                row.Set(
                    purchase,
                    regularBuyAction,
                    IAPSegmentHelper.GetPurchaseIconRefFromIndex(index),
                    badgeType: badge
                );
            else
                row.Set(purchase, regularBuyAction);
        }

        // A daily pack needs a model, a claim callback and a high enough level; a level equal to
        // UnlockLevel is enough.
        if (purchaseDripModel == null || onDripClaim == null || Vesker.User.Level < purchaseDripModel.UnlockLevel)
            return;
        // The reward decides the helper. An unknown reward throws, and by then the pack rows have
        // already been added.
        purchaseDripHelper =
            PurchaseDripHelper.GetHelperFor(purchaseDripModel.RewardReference?.RewardReference)
            ?? throw new InvalidValueException("Invalid reward for Purchase Drip: " + purchaseDripModel.Reference);
        // Without segmentation the model's own reference is displayed. With it, the helper decides
        // between the soft and the hard currency reference.
        var displayed =
            !segmented ? purchaseDripModel.Reference
            : purchaseDripHelper == PurchaseDripHelper.SoftCurrency ? IAPSegmentHelper.PurchaseDripSoftCurrency
            : IAPSegmentHelper.PurchaseDripHardCurrency;
        purchaseDrip = Add(new PurchaseDrip());
        purchaseDrip.Initialize(purchaseDripHelper, purchaseDripModel, displayed, regularBuyAction, onDripClaim);
    }

    public void HideTitle() => titleContainer.Active = false;

    public bool IsEmpty() => purchases.Count == 0 && purchaseDrip == null;

    public void RefreshPurchases()
    {
        var badges = PurchaseHelper.RetrieveSegmentBadges(Vesker.User);
        // Row i takes badge i; when there are fewer badges than rows, the remaining rows get the
        // default value.
        foreach (var (i, row) in purchases.Index())
            row.Refresh(badges.ElementAtOrDefault(i));
        if (purchaseDrip == null)
            return;
        // The helper is set before the drip is created, so it is not null here. A drip that is
        // neither running nor on offer is removed, and later refreshes then stop at the check
        // above.
        if (purchaseDripHelper!.IsDripPurchaseActive() || purchaseDripHelper.IsDripPurchaseAvailable())
            purchaseDrip.Refresh();
        else
            DestroyDrip();
    }

    public void DisablePurchases() => purchases.ForEach(row => row.Button.RemoveActions());

    /// <summary>
    /// The list is emptied along with the nodes, so that a later RefreshPurchases does not reach
    /// destroyed rows and IsEmpty becomes true.
    /// </summary>
    public void DestroyAllPurchases()
    {
        purchases.Clear();
        shelves.DestroyChildren();
        DestroyDrip();
    }

    void DestroyDrip()
    {
        purchaseDrip?.Destroy();
        purchaseDrip = null;
    }
}
