/*
 * Reports that a purchase was started. The constructor takes the game's transaction id, the
 * product and the price in dollars. Chained setters add the local currency and price and a second
 * transaction id, which are written only when set.
 */
namespace Brindlex.Analytics;

/// <summary>
/// Three strings stand side by side, with the product's name before its id, so swapped arguments
/// still compile.
/// </summary>
public sealed class IAPRequest(string? vornTransactionId, string? productName, string? productId, double usdPrice)
    : TypedEvent<IAPRequestEventData>(
        "iap",
        "request",
        new()
        {
            VornTransactionId = vornTransactionId,
            ProductName = productName,
            ProductId = productId,
            UsdPrice = usdPrice,
        }
    )
{
    public string? GetVornTransactionId() => Data.VornTransactionId;

    public string? GetProductId() => Data.ProductId;

    public double GetUsdPrice() => Data.UsdPrice;

    public IAPRequest SetLocalCurrency(string? value)
    {
        Data.LocalCurrency = value;
        return this;
    }

    public IAPRequest SetLocalPrice(double value)
    {
        Data.LocalPrice = value;
        return this;
    }

    public IAPRequest SetTransactionId(string? value)
    {
        Data.TransactionId = value;
        return this;
    }

    // The product name is not checked. The tests run from left to right and stop at the first
    // failure, so with an empty transaction id neither the product id nor the price is looked at.
    protected override bool ValidateChild() =>
        Check(
            NotEmpty(Data.VornTransactionId) && NotEmpty(Data.ProductId) && NotNegative(Data.UsdPrice),
            "IsIAPRequestValid"
        );
}

public sealed class IAPRequestEventData : EventData
{
    public string? VornTransactionId { get; set; }
    public string? ProductName { get; set; }
    public string? ProductId { get; set; }
    public double UsdPrice { get; set; }
    public string? LocalCurrency { get; set; }
    /// <summary>
    /// Nullable, so a local price of 0 can be told from none.
    /// </summary>
    public double? LocalPrice { get; set; }
    public string? TransactionId { get; set; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("vorn_transaction_id", VornTransactionId)
            .Always("product_name", ProductName)
            .Always("product_id", ProductId)
            .Always("usd_price", UsdPrice)
            .WhenSet("local_currency", LocalCurrency)
            .WhenSet("local_price", LocalPrice)
            .WhenSet("transaction_id", TransactionId);
}
