/*
 * Reports gift boxes and the generators they gave to BrindlexLogger, with one method for boxes
 * bought in the event store and one for boxes that come as a bonus with a store product.
 */
namespace Brindlex.Match;

public static class RewardGeneratorPurchaseGrantLogger
{
    /// <summary>
    /// Writes two entries, first the cost turned into a gift box and then the generators received
    /// from it.
    /// </summary>
    public static void LogEventStorePurchase(
        Event? associatedEvent,
        Dictionary<RewardGenerator, int> granted,
        int cost,
        string giftBoxReference,
        string purchaseReference
    )
    {
        BrindlexLogger.ConvertToGiftbox(associatedEvent, cost, giftBoxReference, "event_store", isCredit: false);
        BrindlexLogger.RewardGeneratorGiftboxRewardReceive(
            associatedEvent,
            giftBoxReference,
            granted,
            isCredit: true,
            purchaseReference
        );
    }

    /// <summary>
    /// Takes no cost and so writes only the entry for the received generators.
    /// </summary>
    public static void LogForIapBonus(
        Event? associatedEvent,
        Dictionary<RewardGenerator, int> granted,
        string giftBoxReference,
        string purchaseReference
    ) =>
        BrindlexLogger.RewardGeneratorGiftboxRewardReceive(
            associatedEvent,
            giftBoxReference,
            granted,
            isCredit: false,
            purchaseReference
        );
}
