namespace Brindlex.Data;

/// <summary>All writes of the stores' records to their tables go through here.</summary>
public static class PlayerTable
{
    /// <summary>Saves the record and marks it for the next upload.</summary>
    public static void Write<T>(T record)
        where T : RemoteData
    {
        record.SetGuid();
        record.Status = SyncStatus.Updated;
        Database.Save(record);
    }

    /// <summary>Makes the table hold exactly these records, as they are: they come from the server's copy.</summary>
    public static void Replace<T>(IEnumerable<T>? records)
        where T : RemoteData
    {
        using var transaction = new Transaction();
        Database.DeleteAll<T>();
        foreach (var record in records ?? [])
            Database.Save(record);
        transaction.Commit();
    }
}
