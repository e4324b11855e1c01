using System.Runtime.InteropServices;
using System.Text.Json;

namespace Brindlex.Analytics;

/// <summary>The queue of the JSON track. Its file has the form of an upload, so a record arrives as it was first written.</summary>
public sealed class EventQueue() : TrackQueue<BaseEvent>(FileName)
{
    public const string FileName = "unsent_cormets.bin";

    protected override void Announce(BaseEvent item) => CallbackManager.CallCallbacks(item);

    // One bad value must not cost the other records of its batch.
    protected override bool CanBeSent(BaseEvent item)
    {
        if (Trouble(item) is not { } trouble)
            return true;
        Logger.Error($"Cormet - Dropped {item.Type}/{item.Name}, which cannot be written: {trouble}");
        return false;
    }

    protected override IEventBatch<BaseEvent> CreateBatch(List<BaseEvent> events) => new EventBatch(events);

    protected override byte[] SerializeForFile(List<BaseEvent> events) =>
        CreateBatch(events.FindAll(record => Trouble(record) == null)).Serialize();

    protected override List<BaseEvent> ParseFile(byte[] content)
    {
        using var file = JsonDocument.Parse(content);
        return
        [
            .. file
                .RootElement.GetProperty("events")
                .EnumerateArray()
                .Select(record => new StoredEvent(JsonMarshal.GetRawUtf8Value(record).ToArray())),
        ];
    }

    static string? Trouble(BaseEvent record)
    {
        try
        {
            record.ToJson();
            return null;
        }
        catch (Exception error) when (error is NotSupportedException or JsonException or ArgumentException)
        {
            return error.Message;
        }
    }
}
