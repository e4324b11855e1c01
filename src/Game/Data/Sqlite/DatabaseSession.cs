using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Brindlex.Data;

/// <summary>
/// What the worker does with the connection.
/// <para>
/// Writes that waited together are committed together: one slow flush to the disk instead of many. A crash can lose
/// the newest of them, as it could while they waited, but never keeps a later write without an earlier one.
/// </para>
/// </summary>
/// <param name="report">Hears of failed writes and whether they undo a transaction, on the worker's thread.</param>
sealed class DatabaseSession(SqliteConnection connection, Action<Statement, Exception, bool>? report = null)
{
    public static readonly Statement Savepoint = new("SAVEPOINT \"SAVEPOINT_NAME\";"),
        Release = new("RELEASE SAVEPOINT \"SAVEPOINT_NAME\";"),
        Rollback = new("ROLLBACK TO SAVEPOINT \"SAVEPOINT_NAME\";");
    static readonly Statement begin = new("BEGIN;"),
        commit = new("COMMIT;");

    const int KeptCommands = 64;
    readonly Dictionary<string, SqliteCommand> commands = [];

    bool begun; // a batch is open
    int depth; // open savepoints
    int failedAt; // the outermost savepoint in which a statement failed; 0 when none did
    bool dropped; // SQLite gave up the whole batch inside a savepoint
    bool full; // the disk had no room for a write: a later, smaller one must not be kept without it
    bool faulted; // as full, for another fault of the disk, but only until the stores have been told
    volatile int failures;

    /// <summary>May be read on any thread.</summary>
    public int Failures => failures;

    public static bool IsDiskFault(Exception error) => error is SqliteException { SqliteErrorCode: raw.SQLITE_IOERR };

    /// <summary>The stores are about to read their tables anew, so what they write next builds on nothing that was lost.</summary>
    public void ResumeAfterFault()
    {
        if (depth == 0)
            faulted = false;
    }

    public void Write(Statement statement)
    {
        if (statement == Savepoint)
            depth++;
        if (full || faulted)
            failures++;
        else if (!dropped)
        {
            try
            {
                if (!begun)
                    Execute(begin);
                begun = true;
                // A transaction in which a write failed is undone, not stored by half.
                if (statement == Release && failedAt == depth)
                    Execute(Rollback);
                Execute(statement);
            }
            catch (Exception error)
            {
                Failed(statement, error);
            }
        }
        if (statement == Rollback && failedAt == depth)
            failedAt = 0;
        if (statement != Release)
            return;
        depth--;
        failedAt = Math.Min(failedAt, depth);
        if (depth == 0)
            dropped = false;
    }

    public Rows Read(Statement statement)
    {
        using var reader = Bound(statement).ExecuteReader();
        var columns = new string[reader.FieldCount];
        for (var i = 0; i < columns.Length; i++)
            columns[i] = reader.GetName(i);
        var rows = new List<object?[]>();
        while (reader.Read())
        {
            var row = new object?[columns.Length];
            for (var i = 0; i < row.Length; i++)
                row[i] = reader.IsDBNull(i) ? null : reader.GetValue(i);
            rows.Add(row);
        }
        return new Rows(columns, rows);
    }

    public void EndBatch()
    {
        if (!begun || depth > 0)
            return;
        try
        {
            Execute(commit);
            begun = false;
        }
        catch (Exception error)
        {
            Failed(commit, error);
        }
    }

    /// <summary>A transaction that is still open never finished, so it is undone.</summary>
    public void Close()
    {
        while (depth > 0)
        {
            Write(Rollback);
            Write(Release);
        }
        EndBatch();
        Forget();
        connection.Dispose();
    }

    void Failed(Statement statement, Exception error)
    {
        if (failedAt == 0)
            failedAt = depth;
        full |= error is SqliteException { SqliteErrorCode: raw.SQLITE_FULL };
        faulted |= IsDiskFault(error);
        if ((full || faulted) && raw.sqlite3_get_autocommit(connection.Handle) == 0)
            raw.sqlite3_exec(connection.Handle, "ROLLBACK;");
        if (begun && raw.sqlite3_get_autocommit(connection.Handle) != 0)
        {
            begun = false;
            dropped = depth > 0;
        }
        failures++;
        report?.Invoke(statement, error, depth > 0);
    }

    void Execute(Statement statement) => Bound(statement).ExecuteNonQuery();

    SqliteCommand Bound(Statement statement)
    {
        if (!commands.TryGetValue(statement.Sql, out var command))
        {
            if (commands.Count >= KeptCommands)
                Forget();
            command = connection.CreateCommand();
            command.CommandText = statement.Sql;
            foreach (var name in statement.Names)
                command.Parameters.AddWithValue(name, null);
            commands[statement.Sql] = command;
        }
        for (var i = 0; i < statement.Values.Length; i++)
            command.Parameters[i].Value = statement.Values[i] ?? DBNull.Value;
        return command;
    }

    void Forget()
    {
        foreach (var command in commands.Values)
            command.Dispose();
        commands.Clear();
    }
}
