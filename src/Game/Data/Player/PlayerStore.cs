using System.Reflection;

namespace Brindlex.Data;

/// <summary>
/// What every store of the player's records can do. A store is a class that derives from this one and is only used
/// statically: <c>PlayerItemStore.Get("soft_currency")</c>. Its one object is what it holds in memory for a player.
/// </summary>
/// <typeparam name="TStore">The deriving class itself.</typeparam>
public abstract class PlayerStore<TStore, T> : ISyncedStore
    where TStore : PlayerStore<TStore, T>, new()
    where T : RemoteData, new()
{
    bool loaded;

    public static bool Loaded => Held.loaded;

    protected static TStore Held => Lifetime.Player.Of<TStore>();

    public static void Load(bool force = false)
    {
        var store = Held;
        if (store.loaded && !force)
            return;
        store.loaded = false;
        Database.Load();
        store.LoadSources(force);
        store.Fill(Database.All<T>());
        store.OnLoad();
        store.loaded = true;
    }

    /// <summary>The records stay readable until the next load replaces them.</summary>
    public static void Unload()
    {
        Held.OnUnload();
        Held.loaded = false;
    }

    /// <summary>Saves the record and marks it for the next upload.</summary>
    public static void Write(T record)
    {
        record.SetGuid();
        record.Status = SyncStatus.Updated;
        Database.Save(record);
        Held.OnWrite(record);
    }

    /// <summary>Makes the table hold exactly these records of the server's copy.</summary>
    public static void Replace(IEnumerable<T>? records)
    {
        var rows = records.AsNotNull().ToList();
        using var transaction = new Transaction();
        Database.DeleteAll<T>();
        rows.ForEach(row => Database.Save(row));
        Held.OnReplace(rows);
        transaction.Commit();
    }

    public static void RemoveAll()
    {
        Held.Fill([]);
        Database.DeleteAll<T>();
    }

    static SyncedTable ISyncedStore.Table(PropertyInfo list) => new SyncedTable<TStore, T>(list);

    /// <summary>Loads what the records depend on.</summary>
    protected virtual void LoadSources(bool force) { }

    /// <summary>Holds these records in place of all others.</summary>
    protected abstract void Fill(List<T> records);

    protected virtual void OnLoad() { }

    protected virtual void OnUnload() { }

    protected virtual void OnWrite(T record) { }

    /// <summary>Most stores do nothing here, as all of them are loaded anew after a replacement.</summary>
    protected virtual void OnReplace(List<T> records) { }

    /// <summary>Hears of rows that were given a GUID outside the store.</summary>
    internal virtual void OnGuidsSet(List<T> records) { }
}
