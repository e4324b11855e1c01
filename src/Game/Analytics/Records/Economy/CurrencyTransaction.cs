/*
 * Reports that the player gained or spent a currency. The event name is chosen by the caller,
 * while the type is fixed to "currency_transaction". The direction is kept apart from the amount,
 * in TransactionType.
 */
namespace Brindlex.Analytics;

/// <summary>
/// This constructor takes the quantity as it is. The shorter one splits a signed number first: -50
/// becomes a debit of 50, while 30 and 0 become credits of 30 and 0.
/// </summary>
public sealed class CurrencyTransaction(
    string eventName,
    TransactionType transactionType,
    long quantity,
    Currency currency,
    string? source
)
    : TypedEvent<CurrencyTransactionEventData>(
        "currency_transaction",
        eventName,
        new()
        {
            Type = transactionType,
            Quantity = quantity,
            Currency = currency,
            Source = source,
        }
    )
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

    public long GetQuantity() => Data.Quantity;

    public Currency GetCurrency() => Data.Currency;

    public CurrencyTransaction SetSource(string? value)
    {
        Data.Source = value;
        return this;
    }

    // A negative quantity passed with an explicit transaction type is not corrected, but marks the
    // record invalid.
    protected override bool ValidateChild() => Check(NotNegative(Data.Quantity), "IsCurrencyTransactionValid");
}

public sealed class CurrencyTransactionEventData : EventData
{
    public TransactionType Type { get; set; }
    public long Quantity { get; set; }
    public Currency Currency { get; set; }
    public string? Source { get; set; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("type", Snake(Type))
            .Always("quantity", Quantity)
            .Always("currency", Snake(Currency))
            .WhenSet("source", Source);
}
