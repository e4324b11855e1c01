using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Brindlex.Server;

/// <summary>
/// The server's one SQLite file. Requests take turns; before each turn what has fallen due is settled, and each change
/// is whole or not at all.
/// </summary>
sealed class Store : IDisposable
{
    readonly SemaphoreSlim turn = new(1);
    readonly TimeProvider clock;
    readonly SqliteConnection connection;
    readonly Db db;
    readonly Checkpoints checkpoints;

    public Store(ServerOptions options, ServerContent content)
    {
        clock = options.Clock;
        Settler = new Settler(options.Log);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(options.DataFile))!);
        connection = new(
            new SqliteConnectionStringBuilder { DataSource = options.DataFile, Pooling = false }.ToString()
        );
        db = new Db(connection, content);
        checkpoints = new Checkpoints(connection.ConnectionString);
    }

    public Settler Settler { get; }

    /// <summary>To the millisecond, as times are stored and sent.</summary>
    public DateTime Now => Db.Time(clock.GetUtcNow().ToUnixTimeMilliseconds());

    /// <summary>Renames the file and its log, and tells the new name.</summary>
    public static string SetAside(string dataFile)
    {
        var kept = Path.ChangeExtension(dataFile, $".damaged-{DateTime.UtcNow:yyyyMMddHHmmss}.sqlite");
        foreach (var end in new[] { "", "-wal" })
            if (File.Exists(dataFile + end))
                File.Move(dataFile + end, kept + end, overwrite: true);
        File.Delete(dataFile + "-shm");
        return Path.GetFileName(kept);
    }

    public void Open(List<Feature> features)
    {
        connection.Open();
        // By itself SQLite makes a checkpoint every 1000 pages. Here it only steps in when the others do not keep up.
        db.Run("PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; PRAGMA wal_autocheckpoint = 10000");
        if (db.Text("PRAGMA quick_check(1)") is not "ok" and var damage)
            throw new SqliteException($"The data file is damaged: {damage}.", raw.SQLITE_CORRUPT);
        db.Now = db.ClockTime = Now;
        db.Atomically(() =>
        {
            Migrator.Migrate(db, features);
            features.ForEach(feature => feature.Start(db));
        });
    }

    public async Task<T> Read<T>(Func<Db, T> read)
    {
        // Whoever waits for a turn holds no thread: many at once would leave the pool without any.
        await turn.WaitAsync().ConfigureAwait(false);
        try
        {
            db.Now = db.ClockTime = Now;
            Settler.Settle(db);
            checkpoints.CountTurn();
            return read(db);
        }
        finally
        {
            turn.Release();
        }
    }

    public Task<T> Change<T>(Func<Db, T> change) => Read(db => db.Atomically(() => change(db)));

    /// <summary>Any change outlives the process. This one also outlives a loss of power, at the price of waiting for the disk.</summary>
    public Task<T> ChangeOnDisk<T>(Func<Db, T> change) =>
        Read(db =>
        {
            var result = db.Atomically(() => change(db));
            // While another one is under way, SQLite would do nothing.
            checkpoints.AwaitLatest();
            db.Run("PRAGMA wal_checkpoint");
            return result;
        });

    public void Dispose()
    {
        turn.Wait();
        checkpoints.AwaitLatest();
        db.Dispose();
        connection.Dispose();
        turn.Dispose();
    }
}
