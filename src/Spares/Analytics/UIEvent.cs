/*
 * Builds "ui" events of several kinds, named after an enum member. The constructor takes the five
 * fields that go through Always; the Set methods fill the five optional ones in the same data
 * object and return the event itself, so that calls can be chained. An optional field left alone
 * stays null and goes through WhenSet, so it has to be set before the event is written.
 */
namespace Brindlex.Analytics;

public sealed class UIEvent(
    UIEvent.EventName name,
    string? subName,
    string? source,
    string? location,
    string? eventDataType,
    string? status
)
    : TypedEvent<UIEventData>(
        "ui",
        name.ToString().Underscore(),
        new()
        {
            SubName = subName,
            Source = source,
            Location = location,
            EventDataType = eventDataType,
            Status = status,
        }
    )
{
    // The member names are part of the output: the constructor turns them into the event's name,
    // ModalAppear into "modal_appear", so renaming one changes what is reported.
    public enum EventName
    {
        ModalAppear,
        Click,
        ErrorAppear,
        Notification,
        EventEnter,
    }

    public UIEvent SetProductName(string? value)
    {
        Data.ProductName = value;
        return this;
    }

    public UIEvent SetQuantity(int value)
    {
        Data.Quantity = value;
        return this;
    }

    public UIEvent SetRank(int value)
    {
        Data.Rank = value;
        return this;
    }

    public UIEvent SetEventClass(string? value)
    {
        Data.EventClass = value;
        return this;
    }

    public UIEvent SetEventReference(string? value)
    {
        Data.EventReference = value;
        return this;
    }
}

public sealed class UIEventData : EventData
{
    public string? SubName { get; set; }
    public string? Source { get; set; }
    public string? Location { get; set; }
    public string? EventDataType { get; set; }
    public string? Status { get; set; }
    public string? ProductName { get; set; }
    /// <summary>
    /// Nullable, as is Rank, to keep a 0 that was set apart from a number that was never set.
    /// </summary>
    public int? Quantity { get; set; }
    public int? Rank { get; set; }
    public string? EventClass { get; set; }
    public string? EventReference { get; set; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("subname", SubName)
            .Always("source", Source)
            .Always("location", Location)
            .Always("type", EventDataType)
            .Always("status", Status)
            .WhenSet("product_name", ProductName)
            .WhenSet("quantity", Quantity)
            .WhenSet("rank", Rank)
            .WhenSet("event_class", EventClass)
            .WhenSet("event_reference", EventReference);
}
