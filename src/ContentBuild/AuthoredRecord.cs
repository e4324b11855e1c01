using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlex.ContentBuild;

/// <summary>A record of the catalogue, and where it was written.</summary>
sealed record AuthoredRecord(string File, int Line, JsonObject Fields)
{
    public string Reference => Fields["reference"]?.ToString() ?? "";

    /// <summary>Reads an array of records, or an object of keys with their values, which is short for the same.</summary>
    public static List<AuthoredRecord> ReadAll(PackingJob job, string file)
    {
        var bytes = System.IO.File.ReadAllBytes(file);
        var reader = new Utf8JsonReader(bytes);
        var records = new List<AuthoredRecord>();
        var line = 1;
        try
        {
            reader.Read();
            while (reader.Read() && reader.TokenType is not (JsonTokenType.EndArray or JsonTokenType.EndObject))
            {
                line = 1 + bytes.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n');
                var key = reader.TokenType == JsonTokenType.PropertyName ? reader.GetString() : null;
                var value = JsonNode.Parse(ref reader);
                var fields =
                    key != null && value is not JsonObject
                        ? new JsonObject { ["value"] = (string?)value }
                        : value!.AsObject();
                if (key != null)
                    fields["reference"] = key;
                records.Add(new(file, line, fields));
            }
        }
        catch (Exception mistake) when (mistake is JsonException or InvalidOperationException)
        {
            job.Mistake(file, (mistake as JsonException)?.LineNumber + 1 ?? line, mistake.Message);
        }
        return records;
    }
}
