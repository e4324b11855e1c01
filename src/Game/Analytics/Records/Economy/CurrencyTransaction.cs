namespace Brindlex.Analytics;

public sealed class CurrencyTransaction(
    string eventName,
    TransactionType transactionType,
    long quantity,
    Currency currency,
    string? source
) : BaseEvent("currency_transaction", eventName)
{
    /// <summary>The sign of the quantity says which way it goes.</summary>
    public CurrencyTransaction(string eventName, long quantity, Currency currency, string? source)
        : this(
            eventName,
            quantity < 0 ? TransactionType.Debit : TransactionType.Credit,
            quantity < 0 ? -quantity : quantity,
            currency,
            source
        ) { }

    public string? Source { get; private set; } = source;

    public CurrencyTransaction SetSource(string? value)
    {
        Source = value;
        return this;
    }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("type", Snake(transactionType))
            .Always("quantity", quantity)
            .Always("currency", Snake(currency))
            .WhenSet("source", Source);

    protected override bool ValidateChild() => Check(NotNegative(quantity), "IsCurrencyTransactionValid");
}
