namespace Brindlex.Server;

/// <summary>Settles what has fallen due: in order of time, in one transaction, each thing once.</summary>
sealed class Settler(Action<string> log)
{
    static readonly TimeSpan RetryAfter = TimeSpan.FromMinutes(10);

    readonly Dictionary<string, Action<Db, Due>> handlers = [];

    public void Add(string kind, Action<Db, Due> settle) => handlers.Add(kind, settle);

    public void Settle(Db db)
    {
        if (Next(db) == null)
            return;
        db.Atomically(() =>
        {
            while (Next(db) is { } due)
                Settle(db, due);
        });
    }

    public void SettleAfterUpload(Db db, long account)
    {
        db.Run("UPDATE due SET uploader = NULL WHERE NOT done AND uploader = $1 AND at <= $2", account, db.ClockTime);
        Settle(db);
    }

    void Settle(Db db, Due due)
    {
        try
        {
            // The outcome must not depend on how late it is settled.
            db.Now = due.At;
            db.Atomically(() =>
            {
                db.Run("UPDATE due SET done = 1 WHERE kind = $1 AND key = $2", due.Kind, due.Key);
                handlers[due.Kind](db, due);
            });
        }
        // One thing that cannot be settled must not hold up every request of every player.
        catch (Exception error) when (db.InTransaction)
        {
            log($"Could not settle {due.Kind} {due.Key}: {error}");
            db.Run(
                "UPDATE due SET retry_at = $3 WHERE kind = $1 AND key = $2",
                due.Kind,
                due.Key,
                db.ClockTime + RetryAfter
            );
        }
        finally
        {
            db.Now = db.ClockTime;
        }
    }

    static Due? Next(Db db) =>
        db.Row(
            row => new Due(row.GetString(0), row.GetString(1), Db.Time(row.GetInt64(2))),
            """
            SELECT kind, key, at FROM due
            WHERE NOT done AND uploader IS NULL AND at <= $1 AND retry_at <= $1 ORDER BY at, id LIMIT 1
            """,
            db.ClockTime
        );
}
