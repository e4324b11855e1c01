/*
 * Reports under "event_load" and "start" that the named load has begun; EventLoadEnd has the same
 * single field.
 */
namespace Brindlex.Analytics;

public sealed class EventLoadStart(string? name)
    : TypedEvent<EventLoadStartEventData>("event_load", "start", new() { Name = name });

public sealed class EventLoadStartEventData : EventData
{
    public string? Name { get; set; }

    private protected override void WriteFields(RecordWriter data) => data.Always("name", Name);
}
