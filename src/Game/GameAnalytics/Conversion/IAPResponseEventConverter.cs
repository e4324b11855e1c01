/*
 * Builds an IAPResponse from the purchase fields and the parsed status, then copies the rest. The
 * keys to hold back come from IAPRequestEventConverter, plus status, which only a response has.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class IAPResponseEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened)
    {
        var record = new IAPResponse(
            happened.Text("vorn_transaction_id"),
            happened.Text("product_name"),
            happened.Text("product_id"),
            happened.Exactly<double>("usd_price"),
            happened.Named<IAPResponse.Status>("status")
        )
            .SetLocalCurrency(happened.Text("local_currency"))
            .SetLocalPrice(happened.Exactly<double>("local_price"));
        return AddAllEventData(record, happened, [.. IAPRequestEventConverter.Exceptions, "status"]);
    }
}
