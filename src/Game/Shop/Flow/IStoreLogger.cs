/*
 * Lets the purchase flow report taps, confirmations, cancellations and claims without knowing
 * which scene it serves; an implementation is free to ignore the context it is given.
 */
namespace Brindlex.Shop;

/// <summary>How a scene reports what happens in its store.</summary>
public interface IStoreLogger
{
    void StoreProductClick(string purchase, string? choice, StorePurchaseContext context);
    void StoreProductPurchaseButtonClick(
        string purchase,
        string? choice,
        StorePurchaseContext context,
        PurchaseSource source
    );
    void StoreProductPurchaseCancelButtonClick(string purchase, StorePurchaseContext context);
    void StorePurchaseIapAmountClaim(MailboxMessage message);
}
