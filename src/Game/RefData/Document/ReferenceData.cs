using System.Text;
using System.Text.Json;

namespace Brindlex.RefData;

/// <summary>The parsed document of all tunable content: <c>{"depot key": {"entities": [{"document": record}]}}</c>.</summary>
public sealed class ReferenceData
{
    readonly Dictionary<Type, List<ReferenceRecord>> records = [];

    public static void LoadAll()
    {
        foreach (var depot in Depot.All)
            depot.LoadStore();
    }

    public static void UnloadAll()
    {
        foreach (var depot in Depot.All)
            depot.UnloadStore();
        // The next player must not inherit event times or rewards that were fitted to this one.
        if (ReferenceDataStore.FittedToPlayer)
            ReferenceDataStore.Unload();
    }

    /// <summary>Reads the document, or one depot of it. Damaged text is a <see cref="JsonException"/>.</summary>
    public static ReferenceData Parse(ReadOnlySpan<byte> utf8, Type? only = null)
    {
        var data = new ReferenceData();
        var recordReader = new RecordReader();
        var types = new Dictionary<string, Type>();
        foreach (var depot in Depot.All)
            types[depot.Key] = depot.RecordType;

        var reader = new Utf8JsonReader(
            utf8.StartsWith(Encoding.UTF8.Preamble) ? utf8[Encoding.UTF8.Preamble.Length..] : utf8
        );
        try
        {
            Enter(ref reader, JsonTokenType.StartObject);
            while (NextKey(ref reader))
            {
                if (!types.TryGetValue(reader.GetString()!, out var type) || (only != null && type != only))
                    reader.Skip();
                else
                    data.records[type] = ReadDepot(type, recordReader, ref reader);
            }
            // Fails when anything follows the document.
            reader.Read();
        }
        catch (InvalidOperationException invalidText)
        {
            throw new JsonException(invalidText.Message, invalidText);
        }
        return data;
    }

    /// <summary>A new list of a depot's records in document order; empty when the document lacks the depot.</summary>
    public List<T> All<T>()
        where T : ReferenceRecord => All(typeof(T))?.ConvertAll(record => (T)record) ?? [];

    /// <summary>The records of a depot, or null when the document lacks it.</summary>
    public List<ReferenceRecord>? All(Type recordType) => records.GetValueOrDefault(recordType);

    static List<ReferenceRecord> ReadDepot(Type type, RecordReader recordReader, ref Utf8JsonReader reader)
    {
        var list = new List<ReferenceRecord>();
        Enter(ref reader, JsonTokenType.StartObject);
        while (SkipToKey(ref reader, "entities"u8))
        {
            Enter(ref reader, JsonTokenType.StartArray);
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            {
                if (reader.TokenType != JsonTokenType.StartObject)
                    throw new JsonException($"An entry of {type.Name} is not an object.");
                while (SkipToKey(ref reader, "document"u8) && reader.Read())
                    list.Add((ReferenceRecord)recordReader.Read(type, ref reader));
            }
        }
        return list;
    }

    static void Enter(ref Utf8JsonReader reader, JsonTokenType start)
    {
        if (!reader.Read() || reader.TokenType != start)
            throw new JsonException($"Expected {start} at byte {reader.TokenStartIndex}.");
    }

    static bool NextKey(ref Utf8JsonReader reader) => reader.Read() && reader.TokenType == JsonTokenType.PropertyName;

    static bool SkipToKey(ref Utf8JsonReader reader, ReadOnlySpan<byte> key)
    {
        while (NextKey(ref reader))
        {
            if (reader.ValueTextEquals(key))
                return true;
            reader.Skip();
        }
        return false;
    }
}
