/*
 * Reports an interface event of type "ui", named after an EventName member. The constructor's
 * values are written whether null or not, while those given through the chained setters appear
 * only once set, so the setters must run before the record is written.
 */
namespace Brindlex.Analytics;

public sealed class UIEvent(
    UIEvent.EventName name,
    string? subName,
    string? source,
    string? location,
    string? eventDataType,
    string? status
) : BaseEvent("ui", Snake(name))
{
    /// <summary>
    /// Snake turns a member into the record's name: ErrorAppear becomes "error_appear", the name
    /// that UIErrorAppear uses too, though with fewer fields.
    /// </summary>
    public enum EventName
    {
        ModalAppear,
        Click,
        ErrorAppear,
        Notification,
        EventEnter,
    }

    public string? ProductName { get; private set; }
    /// <summary>
    /// Nullable so that a quantity of 0 is written, while one never set leaves out its key.
    /// </summary>
    public int? Quantity { get; private set; }
    public int? Rank { get; private set; }
    public string? EventClass { get; private set; }
    public string? EventReference { get; private set; }

    public UIEvent SetProductName(string? value)
    {
        ProductName = value;
        return this;
    }

    public UIEvent SetQuantity(int value)
    {
        Quantity = value;
        return this;
    }

    public UIEvent SetRank(int value)
    {
        Rank = value;
        return this;
    }

    public UIEvent SetEventClass(string? value)
    {
        EventClass = value;
        return this;
    }

    public UIEvent SetEventReference(string? value)
    {
        EventReference = value;
        return this;
    }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("subname", subName)
            .Always("source", source)
            .Always("location", location)
            .Always("type", eventDataType)
            .Always("status", status)
            .WhenSet("product_name", ProductName)
            .WhenSet("quantity", Quantity)
            .WhenSet("rank", Rank)
            .WhenSet("event_class", EventClass)
            .WhenSet("event_reference", EventReference);
}
