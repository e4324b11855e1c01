using Microsoft.Data.Sqlite;

namespace Brindlex.Server;

/// <summary>The server's one SQLite file. Requests take turns, and each change is whole or not at all.</summary>
sealed class Store : IDisposable
{
    const string Schema = """
        PRAGMA journal_mode = WAL;
        PRAGMA synchronous = NORMAL;
        CREATE TABLE IF NOT EXISTS accounts (
            id INTEGER PRIMARY KEY AUTOINCREMENT, credential_hash TEXT NOT NULL UNIQUE,
            created_at TEXT NOT NULL, created_by_request TEXT NOT NULL, sync_mark TEXT NOT NULL DEFAULT '');
        CREATE TABLE IF NOT EXISTS tokens (hash TEXT PRIMARY KEY, account INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS player_rows (
            account INTEGER, list TEXT, key TEXT, json TEXT NOT NULL, PRIMARY KEY (account, list, key)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS commands (
            id INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL, name TEXT NOT NULL, data TEXT NOT NULL, updated_at TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS commands_of_account ON commands (account, id);
        CREATE TABLE IF NOT EXISTS replies (
            account INTEGER, request TEXT, json TEXT NOT NULL, at INTEGER NOT NULL, PRIMARY KEY (account, request));
        CREATE TABLE IF NOT EXISTS scores (
            board TEXT, account INTEGER, score INTEGER NOT NULL, data TEXT, PRIMARY KEY (board, account)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS support_cases (id INTEGER PRIMARY KEY, account INTEGER, json TEXT NOT NULL, at TEXT NOT NULL);
        CREATE INDEX IF NOT EXISTS replies_by_age ON replies (at);
        """;

    readonly Lock turn = new();
    readonly SqliteConnection connection;
    readonly Db db;

    public Store(string file, TimeProvider clock)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        connection = new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        connection.Open();
        db = new Db(connection, clock);
        db.Run(Schema);
    }

    public DateTime Now => db.Now;

    public T Read<T>(Func<Db, T> read)
    {
        lock (turn)
            return read(db);
    }

    public T Change<T>(Func<Db, T> change)
    {
        lock (turn)
        {
            db.Run("BEGIN IMMEDIATE");
            try
            {
                var result = change(db);
                db.Run("COMMIT");
                return result;
            }
            catch
            {
                db.Run("ROLLBACK");
                throw;
            }
        }
    }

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
        Change(db =>
        {
            if (requestId == "")
                return change(db);
            if (
                db.Text("SELECT json FROM replies WHERE account = $1 AND request = $2", account, requestId) is
                { } earlier
            )
                return earlier;
            var reply = change(db);
            db.Run("DELETE FROM replies WHERE at < unixepoch() - 86400");
            db.Run("INSERT INTO replies VALUES ($1, $2, $3, unixepoch())", account, requestId, reply);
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
