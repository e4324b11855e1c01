/*
 * Writes JSON records into one object of the form {"events":[...]}, which EventQueue uses both as
 * request body and as file content. Records go in raw, so a stored one keeps its exact bytes.
 */
using System.Buffers;
using System.Text.Json;

namespace Brindlex.Analytics;

/// <summary>One upload of the JSON track.</summary>
public sealed class EventBatch(IReadOnlyList<BaseEvent> events) : IEventBatch<BaseEvent>
{
    public IReadOnlyList<BaseEvent> GetEvents() => events;

    public int GetEventCount() => events.Count;

    public byte[] Serialize()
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
        // Read after the writer is disposed, since disposing flushes its last bytes.
        return body.WrittenSpan.ToArray();
    }
}
