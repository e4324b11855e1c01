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
    public enum EventName
    {
        ModalAppear,
        Click,
        ErrorAppear,
        Notification,
        EventEnter,
    }

    public string? ProductName { get; set; }
    public int? Quantity { get; set; }
    public int? Rank { get; set; }
    public string? EventClass { get; set; }
    public string? EventReference { get; set; }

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
