using System.Text.Json.Serialization;

namespace Brindlex.Analytics;

/// <summary>What a record has to say: the typed fields of a derived class, then free entries in the order in which they were first set.</summary>
[JsonConverter(typeof(EventDataSerializer))]
public class EventData
{
    readonly OrderedDictionary<string, object?> entries = [];

    public void Add(string key, object? value) => entries[key] = value;

    public object? Get(string key) => entries.GetValueOrDefault(key);

    public bool ContainsKey(string key) => entries.ContainsKey(key);

    internal void SerializeJson(RecordWriter writer)
    {
        WriteFields(writer);
        foreach (var (key, value) in entries)
            writer.Always(key, value);
    }

    private protected static string Snake(Enum value) => value.ToString().Underscore();

    private protected virtual void WriteFields(RecordWriter data) { }
}
