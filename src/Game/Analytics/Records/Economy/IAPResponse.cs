namespace Brindlex.Analytics;

public sealed class IAPResponse(
    string? vornTransactionId,
    string? productName,
    string? productId,
    double usdPrice,
    IAPResponse.Status status
) : BaseEvent("iap", "response")
{
    public enum Status
    {
        Success,
        Cancel,
        ServerFail,
        ClientFail,
    }

    public string? LocalCurrency { get; private set; }
    public double? LocalPrice { get; private set; }
    public string? TransactionId { get; private set; }

    public IAPResponse SetLocalCurrency(string? value)
    {
        LocalCurrency = value;
        return this;
    }

    public IAPResponse SetLocalPrice(double value)
    {
        LocalPrice = value;
        return this;
    }

    public IAPResponse SetTransactionId(string? value)
    {
        TransactionId = value;
        return this;
    }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("vorn_transaction_id", vornTransactionId)
            .Always("product_name", productName)
            .Always("product_id", productId)
            .Always("usd_price", usdPrice)
            .Always("status", Snake(status))
            .WhenSet("local_currency", LocalCurrency)
            .WhenSet("local_price", LocalPrice)
            .WhenSet("transaction_id", TransactionId);

    protected override bool ValidateChild() =>
        Check(
            NotEmpty(vornTransactionId) && NotEmpty(productName) && NotEmpty(productId) && NotNegative(usdPrice),
            "IsIAPResponseValid"
        );
}
