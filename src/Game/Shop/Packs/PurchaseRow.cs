/*
 * Binds one purchase to the tile and keeps its look in step with its state. Set must come first,
 * as the other methods that change the tile rely on the purchase or the texts it stores. It fills
 * in the name, picture and savings, has Refresh write the amount and gift box, picks the badge,
 * and ends in ShowState by way of ToggleSoldOut. Sold out and desaturated are separate flags, and
 * ShowState is the one place that combines them.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The tile of one pack: its picture, amount, savings and name, and the price to tap.</summary>
public sealed partial class PurchaseRow : Box
{
    readonly PurchaseIcon icon;
    readonly PurchaseBonusDisplay bonusDisplay;
    readonly ZText quantity,
        name;
    readonly Chip savings,
        badge;
    Purchase purchase = null!;
    double savingsAmount;
    bool soldOut,
        desaturated;

    public ZButton Button { get; }
    public Purchase.BadgeType BadgeType { get; private set; }
    /// <summary>
    /// A saving equal to the minimum is still too few. The cast to float compares both at the same
    /// precision, so rounding can't tip that equal case.
    /// </summary>
    public bool TooFewSavings => (float)savingsAmount <= SettingStore.GetFloat("store.minimum_savings_to_display");

    /// <param name="purchaseRefOverride">The purchase whose name and picture it shows.</param>
    /// <param name="badgeType">Shown by a purchase that leaves its badge to the segment.</param>
    public void Set(
        Purchase sold,
        Action<PurchaseRequestData> purchaseAction,
        string? purchaseRefOverride = null,
        string? dynamicImage = null,
        Purchase.BadgeType badgeType = Purchase.BadgeType.SegmentedBadge,
        bool isSoldOut = false
    )
    {
        purchase = sold;
        // The override changes the name, the picture and the reference sent along with the
        // request. Price, amount and savings still come from the purchase sold.
        var displayed = string.IsNullOrEmpty(purchaseRefOverride) ? sold.Reference : purchaseRefOverride;
        icon.Set(displayed, dynamicImage);
        name.Text = PurchaseHelper.GetPurchaseNameFromRef(displayed);
        savingsAmount = PurchaseHelper.GetSavings(sold, Vesker.User);
        savings.Text = GetTranslation("store.savings", TextFormatter.CeilingPercent((float)savingsAmount));
        Button.Name = $"Buy {sold.Reference}";
        Button.SetAction(() => purchaseAction(new(sold, displayed)));
        // For an in-app purchase this also sets the badge to None, so the real badge has to be set
        // after it.
        Refresh(Purchase.BadgeType.None);
        // A badge of the purchase's own wins over the one passed in.
        SetBadgeTypes(sold.PurchaseBadge == Purchase.BadgeType.SegmentedBadge ? badgeType : sold.PurchaseBadge);
        ToggleSoldOut(isSoldOut);
    }

    public void Refresh(Purchase.BadgeType badgeType)
    {
        quantity.Text = TextFormatter.Cash(purchase.HighestRewardQuantity);
        FitQuantity();
        bonusDisplay.Initialize(purchase);
        // Other purchases keep the badge that Set gave them, whatever is passed here.
        if (purchase.InAppPurchase)
            SetBadgeTypes(badgeType);
    }

    public void SetBadgeTypes(Purchase.BadgeType badgeType)
    {
        BadgeType = PurchaseHelper.NoDisplayableShopBadge(badgeType) ? Purchase.BadgeType.None : badgeType;
        // A type without a style hides the chip, and the out value is then null, which ends the
        // method before the text is looked up.
        badge.Active = badgeStyles.TryGetValue(BadgeType, out var style);
        if (style == null)
            return;
        badge.Style = style;
        badge.Text = GetTranslation("store.badge." + BadgeType.ToString().Underscore());
    }

    public void ToggleSoldOut(bool isSoldOut)
    {
        soldOut = isSoldOut;
        ShowState();
    }

    public void ToggleDesaturate(bool desaturate)
    {
        desaturated = desaturate;
        ShowState();
    }

    public void Bounce(Action? onComplete) => this.ScaleTo(1.05f, .2f, Ease.OutBack).PingPong(1).Then(onComplete);

    void ShowState()
    {
        // Either flag greys the tile and disables the button, but only a sold-out tile loses its
        // price; a desaturated one still shows it.
        var onSale = !soldOut && !desaturated;
        ApplyLook(onSale ? ShopTint.Of(purchase.RewardReference?.RewardReference) : ShopTint.Spent);
        icon.ToggleDesaturate(!onSale);
        savings.Active = onSale && !TooFewSavings;
        Button.Usable = onSale;
        // An in-app price is in real money, so only prices paid with an item get that item's
        // picture.
        Button.Icon = soldOut || purchase.InAppPurchase ? null : ShopArt.Of(purchase.InputItemReference);
        Button.Text = soldOut ? GetTranslation("store.sold_out") : purchase.PriceString();
    }
}
