using Microsoft.Data.Sqlite;

namespace Brindlex.Server;

/// <summary>
/// The server's one SQLite file. Requests take turns; before each turn what has fallen due is settled, and each change
/// is whole or not at all.
/// </summary>
sealed class Store : IDisposable
{
    static readonly TimeSpan RepliesKept = TimeSpan.FromDays(1);

    readonly Lock turn = new();
    readonly TimeProvider clock;
    readonly SqliteConnection connection;
    readonly Db db;

    public Store(ServerOptions options, ServerContent content)
    {
        clock = options.Clock;
        Settler = new Settler(options.Log);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(options.DataFile))!);
        connection = new(
            new SqliteConnectionStringBuilder { DataSource = options.DataFile, Pooling = false }.ToString()
        );
        db = new Db(connection, content);
    }

    public Settler Settler { get; }

    /// <summary>To the millisecond, as times are stored and sent.</summary>
    public DateTime Now => Db.Time(clock.GetUtcNow().ToUnixTimeMilliseconds());

    public void Open(List<Feature> features)
    {
        connection.Open();
        db.Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL");
        db.Now = db.ClockTime = Now;
        db.Atomically(() =>
        {
            Migrator.Migrate(db, features);
            features.ForEach(feature => feature.Start(db));
        });
    }

    public T Read<T>(Func<Db, T> read)
    {
        lock (turn)
        {
            db.Now = db.ClockTime = Now;
            Settler.Settle(db);
            return read(db);
        }
    }

    public T Change<T>(Func<Db, T> change) =>
        Read(_ =>
        {
            T result = default!;
            db.Atomically(() => result = change(db));
            return result;
        });

    /// <summary>Any change outlives the process. This one also outlives a loss of power, at the price of waiting for the disk.</summary>
    public T ChangeOnDisk<T>(Func<Db, T> change)
    {
        lock (turn)
        {
            var result = Change(change);
            db.Run("PRAGMA wal_checkpoint");
            return result;
        }
    }

    /// <summary>A change that a repeated request must not make again: the repeat gets the first reply.</summary>
    public string ChangeOnce(long account, string requestId, Func<Db, string> change) =>
        Change(_ =>
        {
            if (requestId == "")
                return change(db);
            var earlier = db.Text("SELECT json FROM replies WHERE account = $1 AND request = $2", account, requestId);
            if (earlier != null)
                return earlier;

            var reply = change(db);
            db.Run("DELETE FROM replies WHERE at < $1", db.Now - RepliesKept);
            db.Run("INSERT INTO replies VALUES ($1, $2, $3, $4)", account, requestId, reply, db.Now);
            return reply;
        });

    public void Dispose()
    {
        lock (turn)
        {
            db.Dispose();
            connection.Dispose();
        }
    }
}
