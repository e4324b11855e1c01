/*
 * Passes each store event to BrindlexLogger with the model and context from the match. The clicks
 * are logged with the match's stage reference, while a claim hands over the whole match. The calls
 * share one piece of state, the context of the last purchase confirmed, so a claim is logged
 * properly only after its purchase click.
 */
namespace Brindlex.Shop;

/// <summary>Logs what happens in the store together with the match in which it happens.</summary>
public sealed class ImpulseStoreLogger(Logic model, MatchContextData match) : IStoreLogger
{
    StorePurchaseContext confirmedIn;

    public void StoreProductClick(string purchase, string? choice, StorePurchaseContext context) =>
        BrindlexLogger.ImpulseStoreProductClick(model, purchase, choice, context, match.LoggingStageReference);

    public void StoreProductPurchaseButtonClick(
        string purchase,
        string? choice,
        StorePurchaseContext context,
        PurchaseSource source
    )
    {
        BrindlexLogger.ImpulseStoreProductPurchaseButtonClick(
            model,
            purchase,
            choice,
            context,
            match.LoggingStageReference
        );
        // The claim brings only a message, so the context is kept here until then; a cancel sets
        // it back to None.
        confirmedIn = context;
    }

    public void StoreProductPurchaseCancelButtonClick(string purchase, StorePurchaseContext context)
    {
        BrindlexLogger.ImpulseStoreProductPurchaseCancelButtonClick(
            model,
            purchase,
            context,
            match.LoggingStageReference
        );
        confirmedIn = StorePurchaseContext.None;
    }

    public void StorePurchaseIapAmountClaim(MailboxMessage message) =>
        BrindlexLogger.ImpulsePurchaseIapAmountClaim(model, message, confirmedIn, match);
}
