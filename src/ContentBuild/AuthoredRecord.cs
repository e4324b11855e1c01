using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlex.ContentBuild;

/// <summary>A record of the catalogue, and where it was written.</summary>
sealed record AuthoredRecord(string File, int Line, JsonObject Fields)
{
    static readonly JsonDocumentOptions EachFieldOnce = new() { AllowDuplicateProperties = false };

    /// <summary>The record as it stands in its file.</summary>
    byte[] Source { get; init; } = [];

    /// <summary>Values for the variants of A/B tests. They are written inside a record and travel beside it.</summary>
    public JsonNode? Alternatives { get; private init; }

    /// <summary>Not filled in by the build.</summary>
    public bool IsWritten => Source.Length > 0;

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
            var isList = reader.TokenType == JsonTokenType.StartArray;
            while (reader.Read() && reader.TokenType is not (JsonTokenType.EndArray or JsonTokenType.EndObject))
            {
                var start = (int)reader.TokenStartIndex;
                line = 1 + bytes.AsSpan(0, start).Count((byte)'\n');
                var key = isList ? null : reader.GetString();
                if (!isList)
                    reader.Read();
                var place = (int)reader.TokenStartIndex;
                reader.Skip();
                var value = JsonNode.Parse(
                    bytes.AsSpan(place..(int)reader.BytesConsumed),
                    documentOptions: EachFieldOnce
                );
                if (isList ? value is not JsonObject : value is null or JsonArray)
                {
                    job.Mistake(
                        file,
                        line,
                        isList
                            ? "Each entry of this list is a record in braces: {\"reference\": …}."
                            : $"\"{key}\" must be a text in quotes."
                    );
                    continue;
                }
                var fields = value as JsonObject ?? new JsonObject { ["value"] = value?.ToString() };
                if (key != null)
                    fields["reference"] = key;
                var alternatives = fields["alt_values"];
                fields.Remove("alt_values");
                records.Add(
                    new(file, line, fields)
                    {
                        Source = bytes[start..(int)reader.BytesConsumed],
                        Alternatives = alternatives,
                    }
                );
            }
        }
        catch (JsonException mistake)
        {
            job.Mistake(file, line, mistake);
        }
        return records;
    }

    /// <summary>For a file that is one record as a whole; null if it cannot be read.</summary>
    public static AuthoredRecord? ReadOne(PackingJob job, string file)
    {
        var bytes = System.IO.File.ReadAllBytes(file);
        try
        {
            if (JsonNode.Parse(bytes, documentOptions: EachFieldOnce) is JsonObject fields)
                return new(file, 1, fields) { Source = bytes };
            job.Mistake(file, 1, "This file is one record in braces: {…}.");
        }
        catch (JsonException mistake)
        {
            job.Mistake(file, 1, mistake);
        }
        return null;
    }

    /// <summary>All single values in the record, or in a part of it.</summary>
    public IEnumerable<JsonValue> Values(JsonNode? part = null) =>
        (part ?? Fields) switch
        {
            JsonObject table => table.Select(entry => entry.Value).OfType<JsonNode>().SelectMany(Values),
            JsonArray list => list.OfType<JsonNode>().SelectMany(Values),
            JsonNode value => [value.AsValue()],
        };

    /// <summary>A record inside this one.</summary>
    public AuthoredRecord Part(JsonObject fields) =>
        this with
        {
            Line = LineOf(fields),
            Fields = fields,
            Source = Source[PlaceOf(fields)..],
        };

    /// <summary>The line of one of its values.</summary>
    public int LineOf(JsonNode? value) => Line + Source.AsSpan(0, PlaceOf(value)).Count((byte)'\n');

    int PlaceOf(JsonNode? value)
    {
        if (value == null || Source is not [(byte)'{', ..])
            return 0;
        var reader = new Utf8JsonReader(Source);
        reader.Read();
        return Math.Max(0, Find(ref reader, "$", value.GetPath()));
    }

    /// <returns>Where the value at a path begins, or -1.</returns>
    static int Find(ref Utf8JsonReader reader, string path, string wanted)
    {
        if (path == wanted)
            return (int)reader.TokenStartIndex;
        var isList = reader.TokenType == JsonTokenType.StartArray;
        if (!isList && reader.TokenType != JsonTokenType.StartObject)
            return -1;
        for (
            var index = 0;
            reader.Read() && reader.TokenType is not (JsonTokenType.EndArray or JsonTokenType.EndObject);
            index++
        )
        {
            var step = isList ? $"[{index}]" : "." + reader.GetString();
            if (!isList)
                reader.Read();
            if (Find(ref reader, path + step, wanted) is >= 0 and var place)
                return place;
        }
        return -1;
    }
}
