/*
 * Builds an IAPRequest from the purchase fields and copies whatever else the event has. Both
 * prices must be doubles, or the conversion throws.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class IAPRequestEventConverter : EventConverter
{
    /// <summary>
    /// IAPResponseEventConverter extends this list with its status, so a key added here is held
    /// back from both records.
    /// </summary>
    public static readonly string[] Exceptions =
    [
        "local_currency",
        "local_price",
        "product_id",
        "product_name",
        "vorn_transaction_id",
        "usd_price",
    ];

    public override BaseEvent Convert(CormetEvent happened)
    {
        var record = new IAPRequest(
            happened.Text("vorn_transaction_id"),
            happened.Text("product_name"),
            happened.Text("product_id"),
            happened.Exactly<double>("usd_price")
        )
            .SetLocalCurrency(happened.Text("local_currency"))
            .SetLocalPrice(happened.Exactly<double>("local_price"));
        return AddAllEventData(record, happened, Exceptions);
    }
}
