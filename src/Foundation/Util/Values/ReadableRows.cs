using System.Text.Json;
using System.Text.Json.Serialization;

namespace Brindlex.Util;

/// <summary>A list of what other players have sent. A row that cannot be read is skipped, and does not cost the others.</summary>
public sealed class ReadableRows<T> : JsonConverter<List<T>>
    where T : class
{
    public override List<T> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        List<T> rows = [];
        foreach (var row in JsonElement.ParseValue(ref reader).EnumerateArray())
        {
            try
            {
                if (row.Deserialize<T>(options) is { } readable)
                    rows.Add(readable);
            }
            catch (JsonException error)
            {
                Log.Warning($"Skipped a {typeof(T).Name} that cannot be read: {error.Message}");
            }
        }
        return rows;
    }

    public override void Write(Utf8JsonWriter writer, List<T> rows, JsonSerializerOptions options) =>
        JsonSerializer.Serialize<IEnumerable<T>>(writer, rows, options);
}
