/*
 * Builds the "iap"/"response" record that reports how a purchase ended. The constructor puts the
 * required values into one IAPResponseEventData, which the base class keeps and the getters and
 * chained setters then share as Data. Optional values must therefore be set before the record is
 * written, when WriteFields turns that object into keys.
 */
namespace Brindlex.Analytics;

public sealed class IAPResponse(
    string? vornTransactionId,
    string? productName,
    string? productId,
    double usdPrice,
    IAPResponse.Status status
)
    : TypedEvent<IAPResponseEventData>(
        "iap",
        "response",
        new()
        {
            VornTransactionId = vornTransactionId,
            ProductName = productName,
            ProductId = productId,
            UsdPrice = usdPrice,
            Status = status,
        }
    )
{
    // Written as text by Snake, so ServerFail goes out as "server_fail"; renaming a member changes
    // the output.
    public enum Status
    {
        Success,
        Cancel,
        ServerFail,
        ClientFail,
    }

    public string? GetVornTransactionId() => Data.VornTransactionId;

    public string? GetProductName() => Data.ProductName;

    public string? GetProductId() => Data.ProductId;

    public double GetUsdPrice() => Data.UsdPrice;

    public IAPResponse SetLocalCurrency(string? value)
    {
        Data.LocalCurrency = value;
        return this;
    }

    public IAPResponse SetLocalPrice(double value)
    {
        Data.LocalPrice = value;
        return this;
    }

    public IAPResponse SetTransactionId(string? value)
    {
        Data.TransactionId = value;
        return this;
    }

    // Status and the three optional fields take no part in the check, so a record without a local
    // price can still pass.
    protected override bool ValidateChild() =>
        Check(
            NotEmpty(Data.VornTransactionId)
                && NotEmpty(Data.ProductName)
                && NotEmpty(Data.ProductId)
                && NotNegative(Data.UsdPrice),
            "IsIAPResponseValid"
        );
}

public sealed class IAPResponseEventData : EventData
{
    public string? VornTransactionId { get; set; }
    public string? ProductName { get; set; }
    public string? ProductId { get; set; }
    public double UsdPrice { get; set; }
    public IAPResponse.Status Status { get; set; }
    public string? LocalCurrency { get; set; }
    public double? LocalPrice { get; set; }
    public string? TransactionId { get; set; }

    /// <summary>
    /// Always writes a null as JSON null, while WhenSet leaves the key out. A local price of 0 is
    /// thus written as 0.0, but one that was not set is absent.
    /// </summary>
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("vorn_transaction_id", VornTransactionId)
            .Always("product_name", ProductName)
            .Always("product_id", ProductId)
            .Always("usd_price", UsdPrice)
            .Always("status", Snake(Status))
            .WhenSet("local_currency", LocalCurrency)
            .WhenSet("local_price", LocalPrice)
            .WhenSet("transaction_id", TransactionId);
}
