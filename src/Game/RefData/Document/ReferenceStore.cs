using System.Diagnostics.CodeAnalysis;

namespace Brindlex.RefData;

/// <summary>
/// What every store of reference records can do. A store is a class that derives from this one and is only used statically:
/// <c>StageStore.Get("jackpot")</c>. Lists are new and in depot order; before the first load a store is empty.
/// </summary>
public abstract class ReferenceStore<T>
    where T : ReferenceRecord
{
    static OrderedDictionary<string, T> entries = [];
    static int changes;

    public static bool Loaded { get; private set; }

    public static void Load(bool force = false)
    {
        if (Loaded && !force)
            return;
        ReferenceDataStore.Load();
        AddFromList(ReferenceDataStore.RefData.All<T>());
        Loaded = true;
    }

    /// <summary>The records stay readable until the next load replaces them.</summary>
    public static void Unload() => Loaded = false;

    /// <summary>Replaces all records.</summary>
    public static void AddFromList(IEnumerable<T> records)
    {
        var index = new OrderedDictionary<string, T>();
        foreach (var record in records)
            index.Add(record.Reference, record);
        entries = index;
        changes++;
    }

    public static T? Get(string? reference) =>
        reference != null && entries.TryGetValue(reference, out var record) ? record : null;

    public static bool ContainsKey(string reference) => entries.ContainsKey(reference);

    public static bool Exists([NotNullWhen(true)] string? reference) => Get(reference) != null;

    public static T? Find(Func<T, bool> predicate)
    {
        foreach (var record in entries.Values)
        {
            if (predicate(record))
                return record;
        }
        return null;
    }

    /// <summary>In the order given, without the unknown ones.</summary>
    public static List<T> AllByReference(IEnumerable<string> references) => references.Map(Get).RemoveNull();

    public static List<T> All(Func<T, bool>? predicate = null) =>
        predicate == null ? [.. entries.Values] : entries.Values.Filter(predicate);

    public static IReadOnlyList<string> AllKeys() => entries.Keys;

    public static List<string> AllReferences() => [.. entries.Keys];

    public static int Count() => entries.Count;

    /// <summary>Fails when the reference is taken.</summary>
    public static void Add(T record)
    {
        entries.Add(record.Reference, record);
        changes++;
    }

    /// <summary>Adds the record, or puts it in the place of the one with its reference.</summary>
    public static void Set(T record)
    {
        entries[record.Reference] = record;
        changes++;
    }

    public static void Remove(string reference)
    {
        entries.Remove(reference);
        changes++;
    }

    public static void RemoveAll() => AddFromList([]);

    /// <summary>For records that sound reference data always holds.</summary>
    protected static T Require(string reference) =>
        Get(reference) ?? throw new KeyNotFoundException($"The reference data has no {typeof(T).Name} '{reference}'.");

    /// <summary>Worked out from the records, and again once they were replaced. Never for anything that hangs on the time.</summary>
    protected class Derived<TValue>(Func<TValue> compute)
        where TValue : class
    {
        TValue? value;
        int changesSeen;

        public TValue Value
        {
            get
            {
                if (value == null || changesSeen != changes)
                    value = compute();
                changesSeen = changes;
                return value;
            }
        }
    }

    /// <summary>The records by one of their fields, each group in depot order.</summary>
    protected sealed class Grouping(Func<T, string> keyOf) : Derived<Dictionary<string, List<T>>>(() => GroupBy(keyOf))
    {
        public IReadOnlyList<T> this[string key] => Value.TryGetValue(key, out var group) ? group : Array.Empty<T>();
    }

    static Dictionary<string, List<T>> GroupBy(Func<T, string> keyOf)
    {
        var groups = new Dictionary<string, List<T>>();
        foreach (var record in entries.Values)
            groups.CreateOrAddToList(keyOf(record), record);
        return groups;
    }
}
