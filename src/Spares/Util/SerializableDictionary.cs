/*
 * Wraps a dictionary whose entries are written to JSON as a list of keys and a list of values. The
 * serializer's callbacks copy between the two forms: the lists are filled just before writing, and
 * Data is rebuilt from them after reading. In between the lists may be out of date, so lookups and
 * changes go through Data.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Util;

/// <summary>A dictionary that is stored as two lists, so that its keys may be of any type.</summary>
public sealed class SerializableDictionary<TKey, TValue> : IJsonOnSerializing, IJsonOnDeserialized
    where TKey : notnull
{
    [JsonInclude]
    List<TKey> keys = [];

    [JsonInclude]
    List<TValue> values = [];

    [JsonIgnore]
    public Dictionary<TKey, TValue> Data { get; } = [];

    [JsonIgnore]
    public int Count => Data.Count;

    [JsonIgnore]
    public IReadOnlyCollection<TKey> Keys => Data.Keys;

    public TValue this[TKey key]
    {
        get => Data[key];
        set => Data[key] = value;
    }

    public void Add(TKey key, TValue value) => Data.Add(key, value);

    public void Remove(TKey key) => Data.Remove(key);

    public bool ContainsKey(TKey key) => Data.ContainsKey(key);

    void IJsonOnSerializing.OnSerializing()
    {
        // An unchanged dictionary gives its keys and values in the same order, so equal positions
        // in the two lists belong together.
        keys = [.. Data.Keys];
        values = [.. Data.Values];
    }

    void IJsonOnDeserialized.OnDeserialized()
    {
        Data.Clear();
        if (keys.Count != values.Count)
            throw new InvalidValueException(
                $"there are {keys.Count} keys and {values.Count} values after deserialization. "
                    + "Make sure that both key and value types are serializable."
            );
        // Add throws on a key that occurs twice, rather than letting the later value win.
        for (var i = 0; i < keys.Count; i++)
            Data.Add(keys[i], values[i]);
    }
}
