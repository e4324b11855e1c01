/*
 * Passes the store events on to the static BrindlexLogger and drops the context, which none of its
 * calls here take.
 */
namespace Brindlex.Shop;

public sealed class LobbyStoreLogger : IStoreLogger
{
    public void StoreProductClick(string purchase, string? choice, StorePurchaseContext context) =>
        BrindlexLogger.StoreProductClick(purchase, choice);

    /// <summary>
    /// The source is logged by its name in lower case, so ImpulseStore goes out as "impulsestore",
    /// and renaming it changes the logged value.
    /// </summary>
    public void StoreProductPurchaseButtonClick(
        string purchase,
        string? choice,
        StorePurchaseContext context,
        PurchaseSource source
    ) => BrindlexLogger.StoreProductPurchaseButtonClick(purchase, choice, source.ToString().ToLowerInvariant());

    public void StoreProductPurchaseCancelButtonClick(string purchase, StorePurchaseContext context) =>
        BrindlexLogger.StoreProductPurchaseCancelButtonClick(purchase);

    public void StorePurchaseIapAmountClaim(MailboxMessage message) => BrindlexLogger.IapVipBonusPointsClaim(message);
}
