/*
 * Reports under "event_load" and "end" that the named load has finished, adding no check of its
 * own.
 */
namespace Brindlex.Analytics;

public sealed class EventLoadEnd(string? name)
    : TypedEvent<EventLoadEndEventData>("event_load", "end", new() { Name = name });

public sealed class EventLoadEndEventData : EventData
{
    public string? Name { get; set; }

    private protected override void WriteFields(RecordWriter data) => data.Always("name", Name);
}
