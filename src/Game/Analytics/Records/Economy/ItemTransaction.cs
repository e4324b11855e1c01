/*
 * Reports an item gained or spent as an "item_transaction" record whose name the caller picks. The
 * direction is held in the transaction type and the size in the quantity; one constructor takes
 * both, the other derives them from a signed number. The values land in ItemTransactionEventData,
 * which ValidateChild checks and WriteFields writes.
 */
namespace Brindlex.Analytics;

public sealed class ItemTransaction(
    string eventName,
    string? item,
    TransactionType transactionType,
    long quantity,
    long amountBeforeEvent,
    string? source
)
    : TypedEvent<ItemTransactionEventData>(
        "item_transaction",
        eventName,
        new()
        {
            Item = item,
            TransactionType = transactionType,
            Quantity = quantity,
            AmountBeforeEvent = amountBeforeEvent,
            Source = source,
        }
    )
{
    /// <summary>The sign of the quantity says which way it goes.</summary>
    public ItemTransaction(string eventName, string? item, long quantity, long amountBeforeEvent, string? source)
        : this(
            eventName,
            item,
            quantity < 0 ? TransactionType.Debit : TransactionType.Credit,
            quantity < 0 ? -quantity : quantity,
            amountBeforeEvent,
            source
        ) { }

    public string? GetItem() => Data.Item;

    public long GetQuantity() => Data.Quantity;

    public long GetAmountBeforeEvent() => Data.AmountBeforeEvent;

    /// <summary>A free entry, written after the source that the record was made with.</summary>
    public ItemTransaction SetSource(string? text) => (ItemTransaction)AddEventData("source", text);

    // The transaction type and the source are not checked, so a record without a source can pass.
    protected override bool ValidateChild() =>
        Check(
            NotNegative(Data.Quantity) && NotEmpty(Data.Item) && NotNegative(Data.AmountBeforeEvent),
            "IsItemTransactionValid"
        );
}

public sealed class ItemTransactionEventData : EventData
{
    public string? Item { get; set; }
    public TransactionType TransactionType { get; set; }
    /// <summary>
    /// A size without direction: the signed constructor turns -5 into 5 with Debit, and 0 counts as
    /// Credit. The constructor that takes a type stores its quantity unchanged, so a negative one
    /// is left for ValidateChild to refuse.
    /// </summary>
    public long Quantity { get; set; }
    public long AmountBeforeEvent { get; set; }
    public string? Source { get; set; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("item", Item)
            .Always("type", Snake(TransactionType))
            .Always("quantity", Quantity)
            .Always("amount_before_event", AmountBeforeEvent)
            .WhenSet("source", Source);
}
