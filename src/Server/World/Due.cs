namespace Brindlex.Server;

/// <summary>
/// A thing that is settled once its time has come, by the handler that <see cref="Routes.Settles"/> gave its kind. Things
/// are added when a person takes part in them, so a time in which nobody played costs nothing.
/// </summary>
sealed record Due(string Kind, string Key, DateTime At)
{
    /// <summary>A kind and key are added once for good: again, even after it was settled, changes nothing.</summary>
    /// <returns>Whether it is new.</returns>
    public static bool Add(Db db, string kind, string key, DateTime at) =>
        db.Run("INSERT OR IGNORE INTO due (kind, key, at) VALUES ($1, $2, $3)", kind, key, at) > 0;

    /// <summary>For what depends on a person's own data: it also waits for their first upload past its time.</summary>
    public static bool AddAfterUpload(Db db, string kind, string key, DateTime at, long account) =>
        db.Run("INSERT OR IGNORE INTO due (kind, key, at, uploader) VALUES ($1, $2, $3, $4)", kind, key, at, account)
        > 0;

    /// <summary>Takes back one that has not been settled, so that it can be added anew.</summary>
    public static void Cancel(Db db, string kind, string key) =>
        db.Run("DELETE FROM due WHERE kind = $1 AND key = $2 AND NOT done", kind, key);

    /// <summary>Stays true when the clock is set back, which a comparison of times does not.</summary>
    public static bool IsSettled(Db db, string kind, string key) =>
        db.Number("SELECT done FROM due WHERE kind = $1 AND key = $2", kind, key) == 1;
}
