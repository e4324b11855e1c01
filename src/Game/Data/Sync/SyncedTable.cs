using System.Reflection;
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>One of the tables that are kept in step with the server: a list of the payload, and the store that it names.</summary>
abstract class SyncedTable(PropertyInfo list)
{
    public static readonly SyncedTable[] All =
    [
        .. typeof(RemoteDataPayload)
            .GetProperties()
            .Map(list => list.GetCustomAttribute<KeptInAttribute>()?.Table(list))
            .RemoveNull(),
    ];

    /// <summary>The table's name in payloads and replies.</summary>
    public string Key { get; } = list.GetCustomAttribute<JsonPropertyNameAttribute>()!.Name;

    /// <summary>Whether a row waits to be uploaded. The sync token only travels with others.</summary>
    public abstract bool HasChanges { get; }

    public abstract void Load();

    public abstract void Unload();

    /// <summary>Puts the rows of the server's copy in the place of the table's.</summary>
    public abstract void Replace(RemoteDataPayload copy);

    /// <summary>Puts the changed rows, or all of them, into the payload and returns them.</summary>
    public abstract IReadOnlyList<RemoteData> Collect(bool all, RemoteDataPayload payload);

    public abstract void MarkSynced(Func<RemoteData, bool> accepted);

    /// <summary>Every row waits to be uploaded.</summary>
    public abstract void MarkChanged();
}

sealed class SyncedTable<TStore, T>(PropertyInfo list) : SyncedTable(list)
    where TStore : PlayerStore<TStore, T>, new()
    where T : RemoteData, new()
{
    readonly PropertyInfo list = list;

    public override bool HasChanges => Changed().Exists(IsNoToken);

    static TStore Store => Lifetime.Player.Of<TStore>();

    public override void Load() => PlayerStore<TStore, T>.Load();

    public override void Unload() => PlayerStore<TStore, T>.Unload();

    public override void Replace(RemoteDataPayload copy) =>
        PlayerStore<TStore, T>.Replace((List<T>?)list.GetValue(copy));

    public override IReadOnlyList<RemoteData> Collect(bool all, RemoteDataPayload payload)
    {
        // Not what the store holds, which leaves out the rows of events that the catalogue does not have just now.
        var rows = (all ? Database.All<T>().Filter(IsNoReadMail) : Changed()).Filter(IsNoToken);
        Store.OnGuidsSet(RemoteDataStore.SetGuids(rows));
        if (rows.Count > 0)
            list.SetValue(payload, rows);
        return rows;
    }

    public override void MarkSynced(Func<RemoteData, bool> accepted) =>
        Database.UpdateAll<T>(
            "guid",
            Changed().Filter(accepted).Map(row => row.Guid),
            "sync_status",
            SyncStatus.Synced
        );

    public override void MarkChanged() =>
        Database.NonQuery($"UPDATE {Database.GetTableName(typeof(T))} SET sync_status = @0;", SyncStatus.New);

    static List<T> Changed() => Database.WhereNot<T>("sync_status", SyncStatus.Synced);

    /// <summary>The server keeps what was read also when all else is replaced.</summary>
    static bool IsNoReadMail(T row) => row is not MailboxMessage { Read: true };

    static bool IsNoToken(T row) => row is not UserData { Reference: RemoteDataStore.SyncTokenKey };
}
