/*
 * Turns a gain or spend into a currency or item record. Convert asks EventName for the name, which
 * MatchStartSpendEventConverter overrides with a fixed one, then reads the fields, picks the
 * record by item and copies what is left.
 */
using Brindlex.Analytics;
using Currency = Brindlex.Analytics.Currency;

namespace Brindlex.GameAnalytics;

class TransactionEventConverter : EventConverter
{
    const string Before = "amount_before_event";

    public override BaseEvent Convert(CormetEvent happened)
    {
        var eventName = EventName(happened);
        var item = happened.Text("item");
        var source = happened.Text("source_sink");
        var amount = happened.Exactly<long>("amount");
        // A debit of 50 gives -50; any other defined type keeps the sign.
        var quantity = happened.Named<TransactionType>("type") == TransactionType.Debit ? -amount : amount;
        // A missing item also takes the last arm, where an absent earlier amount counts as 0.
        BaseEvent record = item switch
        {
            Item.SOFT_CURRENCY => new CurrencyTransaction(eventName, quantity, Currency.SoftCurrency, source),
            Item.HARD_CURRENCY => new CurrencyTransaction(eventName, quantity, Currency.HardCurrency, source),
            _ => new ItemTransaction(
                eventName,
                item,
                quantity,
                happened.ContainsKey(Before) ? happened.Exactly<long>(Before) : 0,
                source
            ),
        };
        return AddAllEventData(record, happened, "amount", Before, "event_name", GameId, "item", "source_sink", "type")
            .Rename(happened, GameId, "match_id");
    }

    protected virtual string EventName(CormetEvent happened) =>
        happened.Exactly<string>("event_name").Replace("game", "match");
}
