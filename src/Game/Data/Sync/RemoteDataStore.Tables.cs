namespace Brindlex.Data;

// Loading the stores, and putting the server's copy in the place of their tables.
public static partial class RemoteDataStore
{
    public static string DownloadedUserLevel => Held.DownloadData == null ? "" : DownloadedValue("level") ?? "1";
    public static string DownloadedSyncToken => DownloadedValue(SyncTokenKey) ?? "";

    public static long DownloadedItemQuantity(string itemReference) =>
        Held.DownloadData?.PlayerItems?.Find(item => item.ItemReference == itemReference)?.Quantity ?? 0;

    /// <summary>Loads the synchronised stores that are not loaded yet.</summary>
    public static void Load()
    {
        foreach (var table in SyncedTable.All)
            table.Load();
    }

    public static void Unload()
    {
        foreach (var table in SyncedTable.All)
            table.Unload();
    }

    /// <summary>Replaces all tables by the copy that is held, and tells whether it did. The caller then reloads the stores.</summary>
    /// <param name="force">Also while a conflict is open.</param>
    public static bool ApplyDownloadData(bool force)
    {
        if (Held.DownloadData is not { } copy || Conflict && !force)
            return false;
        Database.Flush();
        using (var transaction = new Transaction())
        {
            FailedCommand.ForgetThoseAfter(CommandStore.LastCommandId);
            foreach (var table in SyncedTable.All)
                table.Replace(copy);
            transaction.Commit();
        }
        Held.DownloadData = null;
        // If the rows failed to be stored but LastSync moved on, the next upload would overwrite the server's copy with
        // the old rows.
        if (!Database.Flush())
            return false;
        Preferences.Set(LastSyncKey, copy.LastSync ?? "");
        Held.Conflict = false;
        BrindlexLogger.DownloadedRemoteDataApplied(LastSync);
        return true;
    }

    static string? DownloadedValue(string key) =>
        Held.DownloadData?.PlayerData?.Find(entry => entry.Reference == key)?.Value;

    /// <summary>Brings the stores' memory back to what the tables hold, so that undone amounts are not saved again.</summary>
    static void Reload()
    {
        var levelAtStart = UserDataStore.LevelAtStartOfGame;
        UserDataStore.Load(force: true);
        UserDataStore.LevelAtStartOfGame = levelAtStart;
        if (!Vesker.StoresLoaded)
            return;
        // UserDataStore is loaded already, and unloading MailboxMessageStore would drop the scene's callbacks.
        foreach (
            var table in SyncedTable.All.Filter(table =>
                table is not (SyncedTable<UserDataStore, UserData> or SyncedTable<MailboxMessageStore, MailboxMessage>)
            )
        )
            table.Unload();
        Load();
        MailboxMessageStore.Load(force: true);
    }
}
