namespace Brindlex.Analytics;

public sealed class IAPRequest(string? vornTransactionId, string? productName, string? productId, double usdPrice)
    : BaseEvent("iap", "request")
{
    public string? LocalCurrency { get; private set; }
    public double? LocalPrice { get; private set; }
    public string? TransactionId { get; private set; }

    public IAPRequest SetLocalCurrency(string? value)
    {
        LocalCurrency = value;
        return this;
    }

    public IAPRequest SetLocalPrice(double value)
    {
        LocalPrice = value;
        return this;
    }

    public IAPRequest SetTransactionId(string? value)
    {
        TransactionId = value;
        return this;
    }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("vorn_transaction_id", vornTransactionId)
            .Always("product_name", productName)
            .Always("product_id", productId)
            .Always("usd_price", usdPrice)
            .WhenSet("local_currency", LocalCurrency)
            .WhenSet("local_price", LocalPrice)
            .WhenSet("transaction_id", TransactionId);

    protected override bool ValidateChild() =>
        Check(NotEmpty(vornTransactionId) && NotEmpty(productId) && NotNegative(usdPrice), "IsIAPRequestValid");
}
