using System.Buffers;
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

    protected override byte[] Serialize(List<BaseEvent> events)
    {
        var body = new ArrayBufferWriter<byte>();
        using (var json = new Utf8JsonWriter(body))
        {
            json.WriteStartObject();
            json.WriteStartArray("events");
            foreach (var record in events)
                json.WriteRawValue(record.ToJson(), skipInputValidation: true);
            json.WriteEndArray();
            json.WriteEndObject();
        }
        return body.WrittenSpan.ToArray();
    }

    protected override byte[] SerializeForFile(List<BaseEvent> events) =>
        Serialize(events.FindAll(record => Trouble(record) == null));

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
