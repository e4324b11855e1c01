namespace Brindlex.Shop;

/// <param name="DisplayedPurchaseReference">The purchase whose name and picture it is shown with.</param>
public sealed record PurchaseRequestData(Purchase Purchase, string DisplayedPurchaseReference)
{
    public PurchaseRequestData(Purchase purchase)
        : this(purchase, purchase.Reference) { }
}
