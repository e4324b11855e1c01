namespace Brindlex.Analytics;

public sealed class EventLoadStart(string? name) : BaseEvent("event_load", "start")
{
    private protected override void WriteFields(RecordWriter data) => data.Always("name", name);
}
