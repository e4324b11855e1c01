using System.Diagnostics.CodeAnalysis;

namespace Brindlex.RefData;

/// <summary>
/// What every store of reference records can do. A store is a class that derives from this one and is only used statically:
/// <c>StageStore.Get("jackpot")</c>. Lists are new and in depot order; before the first load a store is empty.
/// </summary>
public abstract class ReferenceStore<T>
    where T : ReferenceRecord
{
    sealed class State
    {
        public OrderedDictionary<string, T> Entries { get; set; } = [];

        /// <summary>Another object after every change of the records.</summary>
        public object Version { get; set; } = new();
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Run.Of<State>();

    public static bool Loaded => Held.Loaded;

    public static void Load(bool force = false)
    {
        if (Loaded && !force)
            return;
        ReferenceDataStore.Load();
        AddFromList(ReferenceDataStore.RefData.All<T>());
        Held.Loaded = true;
    }

    /// <summary>The records stay readable until the next load replaces them.</summary>
    public static void Unload() => Held.Loaded = false;

    /// <summary>Replaces all records.</summary>
    public static void AddFromList(IEnumerable<T> records)
    {
        var index = new OrderedDictionary<string, T>();
        foreach (var record in records)
            index.Add(record.Reference, record);
        Held.Entries = index;
        Held.Version = new();
    }

    public static T? Get(string? reference) =>
        reference != null && Held.Entries.TryGetValue(reference, out var record) ? record : null;

    public static bool ContainsKey(string reference) => Held.Entries.ContainsKey(reference);

    public static bool Exists([NotNullWhen(true)] string? reference) => Get(reference) != null;

    public static T? Find(Func<T, bool> predicate)
    {
        foreach (var record in Held.Entries.Values)
        {
            if (predicate(record))
                return record;
        }
        return null;
    }

    /// <summary>In the order given, without the unknown ones.</summary>
    public static List<T> AllByReference(IEnumerable<string> references) => references.Map(Get).RemoveNull();

    public static List<T> All(Func<T, bool>? predicate = null) =>
        predicate == null ? [.. Held.Entries.Values] : Held.Entries.Values.Filter(predicate);

    public static IReadOnlyList<string> AllKeys() => Held.Entries.Keys;

    public static List<string> AllReferences() => [.. Held.Entries.Keys];

    public static int Count() => Held.Entries.Count;

    /// <summary>Fails when the reference is taken.</summary>
    public static void Add(T record)
    {
        Held.Entries.Add(record.Reference, record);
        Held.Version = new();
    }

    /// <summary>Adds the record, or puts it in the place of the one with its reference.</summary>
    public static void Set(T record)
    {
        Held.Entries[record.Reference] = record;
        Held.Version = new();
    }

    public static void Remove(string reference)
    {
        Held.Entries.Remove(reference);
        Held.Version = new();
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
        object? versionSeen;

        public TValue Value
        {
            get
            {
                if (value == null || versionSeen != Held.Version)
                    value = compute();
                versionSeen = Held.Version;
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
        foreach (var record in Held.Entries.Values)
            groups.CreateOrAddToList(keyOf(record), record);
        return groups;
    }
}
