namespace Brindlex.Analytics;

public sealed class EventLoadEnd(string? name) : BaseEvent("event_load", "end")
{
    private protected override void WriteFields(RecordWriter data) => data.Always("name", name);
}
