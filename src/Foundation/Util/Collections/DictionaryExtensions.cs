namespace Brindlex.Util;

public static class DictionaryExtensions
{
    /// <summary>Writes every entry of the other dictionary into this one; equal keys take the other's value.</summary>
    public static void Merge<TKey, TValue>(
        this IDictionary<TKey, TValue> dict,
        IEnumerable<KeyValuePair<TKey, TValue>>? other
    )
    {
        foreach (var (key, value) in other.AsNotNull())
            dict[key] = value;
    }

    public static void CreateOrAddToList<TKey, TValue>(this IDictionary<TKey, List<TValue>> dict, TKey key, TValue val)
    {
        if (dict.TryGetValue(key, out var list) && list != null)
            list.Add(val);
        else
            dict[key] = [val];
    }
}
