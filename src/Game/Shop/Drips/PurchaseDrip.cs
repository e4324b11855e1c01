/*
 * Switches one card between two faces: the offer with its price button, and a PurchaseDripCollect
 * while the purchase is active. Initialize must come before Refresh, since it stores the helper,
 * the purchase and the claim callback that the faces use. Refresh asks the helper which face to
 * show and fills it. A repeating check calls Refresh once the helper's answer no longer fits the
 * face on show.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The store's card of a daily pack, 600 by 120: for sale, or to be collected while it runs.</summary>
public sealed class PurchaseDrip : Node
{
    readonly Box offerContainer;
    readonly PurchaseIcon icon;
    readonly ZText name,
        portion;
    readonly Amount total;
    readonly Chip savings;
    readonly ZButton buyButton;
    /// <summary>
    /// Stays null until the purchase is first found active; after that one instance is kept, and
    /// hidden or shown.
    /// </summary>
    PurchaseDripCollect? collect;
    PurchaseDripHelper? helper;
    Purchase purchase = null!;
    Action<PurchaseDripHelper> onClaimAction = null!;

    public PurchaseDrip()
    {
        Place = Centre(600, 120);
        offerContainer = Add(
            new Box
            {
                Children =
                [
                    icon = new PurchaseIcon { Place = At(10, -10, 146, 122) },
                    name = new ZText("", 27, font: Face.Display)
                    {
                        Place = At(164, 11, 240, 32),
                        Align = TextAlign.Left,
                        Shadow = Kit.TextDrop,
                    },
                    new Row(8)
                    {
                        Place = At(164, 44, 256, 36),
                        Children =
                        [
                            total = new Amount(null, "") { Height = 36 },
                            new ZText(GetTranslation("zd_gb_drip.shop.in_all"), 15)
                            {
                                Place = Centre(38, 24),
                                Wrap = false,
                            },
                            savings = new Chip(ShopChips.Savings, 27, ""),
                        ],
                    },
                    portion = new ZText("", 18) { Place = At(164, 80, 240, 26), Align = TextAlign.Left },
                    buyButton = new PriceButton(28) { Place = At(424, 24, 160, 64) },
                ],
            }
        );
    }

    public void Initialize(
        PurchaseDripHelper purchaseDripHelper,
        Purchase purchaseModel,
        string displayPurchaseReference,
        Action<PurchaseRequestData> onPurchaseAction,
        Action<PurchaseDripHelper> onClaim
    )
    {
        helper = purchaseDripHelper;
        purchase = purchaseModel;
        onClaimAction = onClaim;
        icon.Set(displayPurchaseReference);
        buyButton.Name = $"Buy {purchase.Reference}";
        buyButton.SetAction(() => onPurchaseAction(new(purchase, displayPurchaseReference)));
        // Comes last, because it reads the helper, purchase and claim callback stored above.
        Refresh();
    }

    public bool Sells(Purchase pack) => pack == purchase;

    public void Refresh()
    {
        offerContainer.Active = !helper!.IsDripPurchaseActive();
        // Does nothing while there is no collect view yet. The else branch below creates it on
        // first need, and later passes reuse it and initialize it again.
        collect?.Active = !offerContainer.Active;
        if (offerContainer.Active)
            ShowOffer();
        else
            (collect ??= Add(new PurchaseDripCollect(purchase))).Initialize(helper, onClaimAction);
    }

    // Checked repeatedly: the goods of a purchase whose reply was lost may come at any time.
    protected override void Activated() =>
        Repeat(
            1,
            () =>
            {
                // With the offer on show, this waits for the purchase to become active; with the
                // collect view on show, it waits until the pack can be bought again. Before
                // Initialize the null helper ends the test at once.
                if (
                    helper != null
                    && (offerContainer.Active ? helper.IsDripPurchaseActive() : helper.IsDripPurchaseAvailable())
                )
                    Refresh();
            },
            first: 1
        );

    void ShowOffer()
    {
        var tint = ShopTint.Of(helper!.ItemReference);
        var saved = (float)PurchaseHelper.GetSavings(purchase, Vesker.User);
        offerContainer.Skin = tint.Tile(tint.Light(84, 56, 120));
        name.Text = purchase.Name;
        total.Icon = ShopArt.Of(helper.ItemReference);
        // The headline is the whole pack's quantity, while the line under it gives one portion and
        // the number of portions.
        total.Text = TextFormatter.Cash(purchase.HighestRewardQuantity);
        portion.Text = GetTranslation(
            "zd_gb_drip.purchase_confirmation.text_after_icon",
            TextFormatter.Cash(PurchaseDripHelper.GetDripQuantityFromPurchase(purchase)),
            purchase.DripCount
        );
        // Strictly greater: a saving equal to the setting still hides the chip.
        savings.Active = saved > SettingStore.GetFloat("store.minimum_savings_to_display");
        savings.Text = GetTranslation("store.savings", TextFormatter.CeilingPercent(saved));
        // A pack paid for with an item shows that item beside the price; an in-app purchase shows
        // the price text alone.
        buyButton.Icon = purchase.InAppPurchase ? null : ShopArt.Of(purchase.InputItemReference);
        buyButton.Text = purchase.PriceString();
    }
}
