using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Brindlex.Data;

/// <summary>
/// The file that holds all of the player's data and the clues. Writes are queued and return at once; a read waits
/// for its rows and sees every write before it. For the game's main thread.
/// <para>
/// Every write also goes to a copy in memory, which answers the reads: the file's worker cannot while it waits for the
/// disk. After a failed write the two may differ, and the file answers.
/// </para>
/// </summary>
public static partial class Database
{
    static DatabaseWorker? worker,
        copy;
    static Rows? reader;
    static Statement? lastRead;
    static string langKey = "en";
    static string fileName = "database.sqlite";
    static int openTransactions;
    static bool aborted,
        closesAtExit;

    /// <summary>Called after a transaction was undone: what the stores hold in memory may now be ahead of their tables.</summary>
    public static Action? OnTransactionAborted { get; set; }

    /// <summary>Where a damaged file was put aside when the database was opened. Whoever has told the player clears it.</summary>
    public static string? DamagedFile { get; set; }

    public static string DBPath => DataFolder.File(fileName);

    static DatabaseWorker Worker => worker ?? throw new InvalidOperationException("The database is not loaded.");

    public static void Load(string? languageKey = null, bool testMode = false)
    {
        if (worker != null)
            return;
        DamagedFile = null;
        langKey = languageKey ?? "en";
        fileName = testMode ? "database_test.sqlite" : "database.sqlite";
        if (testMode)
            DeleteFile(DBPath);
        try
        {
            Open(DBPath);
        }
        catch (SqliteException error) when (error.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB)
        {
            SetAside(DBPath, error);
            Open(DBPath);
        }
        if (closesAtExit)
            return;
        closesAtExit = true;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Close();
    }

    /// <summary>Waits until every queued write is stored.</summary>
    public static void Close()
    {
        if (worker == null)
            return;
        worker.Close();
        worker = null;
        copy?.Close();
        copy = null;
        reader = null;
        openTransactions = 0;
        aborted = false;
    }

    /// <summary>Tells whether there was a file.</summary>
    public static bool Delete()
    {
        Close();
        return DeleteFile(DBPath);
    }

    static void Open(string path)
    {
        CreateDbIfNecessary(path);
        var opened = Connection(path);
        var inMemory = Connection(":memory:");
        try
        {
            opened.Open();
            Run(opened, "PRAGMA journal_mode = TRUNCATE;");
            Run(opened, "PRAGMA temp_store = MEMORY;");
            if (Run(opened, "PRAGMA quick_check(1);") is not "ok" and var damage)
                throw new SqliteException($"The database is damaged: {damage}", raw.SQLITE_CORRUPT);
            MigrationManager.Migrate(opened);
            inMemory.Open();
            Run(inMemory, "PRAGMA temp_store = MEMORY;");
            opened.BackupDatabase(inMemory);
            Run(opened, "PRAGMA shrink_memory;");
        }
        catch
        {
            opened.Dispose();
            inMemory.Dispose();
            throw;
        }
        worker = new DatabaseWorker(new(opened, ReportFailedWrite));
        copy = new DatabaseWorker(new(inMemory));
    }

    static SqliteConnection Connection(string source)
    {
        var connection = new SqliteConnection(
            new SqliteConnectionStringBuilder { DataSource = source, Pooling = false }.ToString()
        );
        // In place of RANDOM(), so that one seed decides a whole match. Only queries use it, whose caller waits meanwhile.
        connection.CreateFunction("DRAW", () => Tollver.Rand.NextInt64());
        return connection;
    }

    static void CreateDbIfNecessary(string path)
    {
        if (File.Exists(path))
            return;
        // A journal left behind by the deleted file would be replayed into the new one.
        DeleteFile(path);
        if (Shipped.Bytes(GetDatabaseNameForLang(langKey) + ".sqlite") is { } seed)
            DataFolder.Write(path, seed);
    }

    static string GetDatabaseNameForLang(string lang) => "database-" + lang;

    static void SetAside(string path, Exception error)
    {
        DamagedFile = Path.ChangeExtension(path, $".damaged-{DateTime.UtcNow:yyyyMMddHHmmss}.sqlite");
        File.Move(path, DamagedFile, overwrite: true);
        DeleteFile(path);
        Log.Exception("DatabaseDamaged", $"{error.Message}. The file was kept as {Path.GetFileName(DamagedFile)}");
    }

    static bool DeleteFile(string path)
    {
        var existed = File.Exists(path);
        foreach (var end in new[] { "", "-journal", "-wal", "-shm" })
            File.Delete(path + end);
        return existed;
    }

    static object? Run(SqliteConnection on, string sql)
    {
        using var command = on.CreateCommand();
        command.CommandText = sql;
        return command.ExecuteScalar();
    }

    static void ReportFailedWrite(Statement statement, Exception error, bool undoesTransaction) =>
        World.Post(() =>
        {
            Log.Exception("DatabaseWriteException", $"{error.Message} in '{statement.Sql}'");
            aborted |= undoesTransaction && worker != null;
            if (DatabaseSession.IsDiskFault(error) && worker != null)
                Flush();
            TellOfAbort();
        });
}
