namespace Brindlex.Shop;

/// <summary>What the confirmation says about a purchase.</summary>
public sealed record PurchaseConfirmationModalData(
    Purchase Purchase,
    string IconReference,
    string? DynamicSprite,
    string? OverridePurchaseIconSprite
)
{
    public PurchaseConfirmationModalData(PurchaseFlowData data)
        : this(
            data.Purchase,
            data.PurchaseRequestData.DisplayedPurchaseReference,
            data.DynamicSprite,
            data.OverridePurchaseIconSprite
        ) { }

    public string Cost => Purchase.PriceString();
    public string ItemName => PurchaseHelper.GetPurchaseNameFromRef(IconReference);

    /// <summary>Without the VIP bonus, which has a place of its own.</summary>
    public string ItemDescription =>
        TextFormatter.Cash(Purchase.HighestRewardQuantity - Purchase.BonusHardCurrencyFromVIP);

    public string ItemIcon => OverridePurchaseIconSprite ?? ShopArt.Of(Purchase.PurchaseReward);
}
