namespace Brindlex.Shop;

/// <summary>Logs what happens in the store together with the match in which it happens.</summary>
public sealed class ImpulseStoreLogger(Logic model, MatchContextData match)
{
    public void StoreProductClick(string purchase, StorePurchaseContext context) =>
        BrindlexLogger.ImpulseStoreProductClick(model, purchase, null, context, match.LoggingStageReference);

    public void StoreProductPurchaseButtonClick(string purchase, StorePurchaseContext context) =>
        BrindlexLogger.ImpulseStoreProductPurchaseButtonClick(
            model,
            purchase,
            null,
            context,
            match.LoggingStageReference
        );

    public void StoreProductPurchaseCancelButtonClick(string purchase, StorePurchaseContext context) =>
        BrindlexLogger.ImpulseStoreProductPurchaseCancelButtonClick(
            model,
            purchase,
            context,
            match.LoggingStageReference
        );
}
