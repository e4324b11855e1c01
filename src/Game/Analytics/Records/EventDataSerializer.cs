using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.Analytics;

/// <summary>Lets the JSON library write a record's data as the collector gets it. Data is never read back.</summary>
public sealed class EventDataSerializer : JsonConverter<EventData>
{
    public override void Write(Utf8JsonWriter writer, EventData value, JsonSerializerOptions options) =>
        new RecordWriter(writer).WriteObject(value.SerializeJson);

    public override EventData Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options) =>
        throw new NotImplementedException("The data of a record is only written.");
}
