namespace Brindlex.Analytics;

public sealed class ItemTransaction(
    string eventName,
    string? item,
    TransactionType transactionType,
    long quantity,
    long amountBeforeEvent,
    string? source
) : BaseEvent("item_transaction", eventName)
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

    /// <summary>A free entry, written after the source that the record was made with.</summary>
    public ItemTransaction SetSource(string? text) => (ItemTransaction)AddEventData("source", text);

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("item", item)
            .Always("type", Snake(transactionType))
            .Always("quantity", quantity)
            .Always("amount_before_event", amountBeforeEvent)
            .WhenSet("source", source);

    protected override bool ValidateChild() =>
        Check(NotNegative(quantity) && NotEmpty(item) && NotNegative(amountBeforeEvent), "IsItemTransactionValid");
}
