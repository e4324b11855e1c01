using Microsoft.Data.Sqlite;

namespace Brindlex.Server;

/// <summary>
/// All that a rule may know: the tables, the time, chance and the content. Statements take their values as $1, $2 and
/// so on, and are prepared once. A <see cref="DateTime"/> is stored as milliseconds; <see cref="Time"/> reads it back.
/// </summary>
sealed class Db(SqliteConnection connection, ServerContent content) : IDisposable
{
    readonly Dictionary<string, SqliteCommand> prepared = [];

    /// <summary>Stands still during a request. While a thing is settled, it is the time at which that fell due.</summary>
    public DateTime Now { get; set; }

    /// <summary>What the clock showed when the request came, which is later than <see cref="Now"/> only in settling.</summary>
    public DateTime ClockTime { get; set; }

    public ServerContent Content => content;
    public Programme Programme => content.Programme;
    public Residents Residents => field ??= new(this);
    public Signals Signals { get; } = new();
    public long Seed { get; set; }
    public bool InTransaction => SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0;

    public static DateTime Time(long stored) => DateTime.UnixEpoch.AddMilliseconds(stored);

    /// <summary>The same key draws the same numbers in this world, for good.</summary>
    public Chance Chance(string key) => new Chance((ulong)Seed).For(key);

    public int Run(string sql, params object?[] values) => Command(sql, values).ExecuteNonQuery();

    public string? Text(string sql, params object?[] values) => Command(sql, values).ExecuteScalar() as string;

    public long? Number(string sql, params object?[] values) => Command(sql, values).ExecuteScalar() as long?;

    public T? Row<T>(Func<SqliteDataReader, T> read, string sql, params object?[] values)
        where T : class
    {
        using var reader = Command(sql, values).ExecuteReader();
        return reader.Read() ? read(reader) : null;
    }

    public List<T> Rows<T>(Func<SqliteDataReader, T> read, string sql, params object?[] values)
    {
        using var reader = Command(sql, values).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    /// <summary>Whole or not at all, also inside another transaction.</summary>
    public void Atomically(Action change) =>
        Atomically(() =>
        {
            change();
            return true;
        });

    public T Atomically<T>(Func<T> change)
    {
        var isNested = InTransaction;
        Run(isNested ? "SAVEPOINT nested" : "BEGIN IMMEDIATE");
        try
        {
            var result = change();
            Run(isNested ? "RELEASE nested" : "COMMIT");
            return result;
        }
        catch
        {
            // After some errors, such as a full disk, SQLite has rolled back already and would refuse to do it again.
            if (InTransaction)
                Run(isNested ? "ROLLBACK TO nested; RELEASE nested" : "ROLLBACK");
            throw;
        }
    }

    public void Dispose()
    {
        foreach (var command in prepared.Values)
            command.Dispose();
    }

    SqliteCommand Command(string sql, object?[] values)
    {
        if (!prepared.TryGetValue(sql, out var command))
        {
            prepared[sql] = command = new SqliteCommand(sql, connection);
            for (var i = 1; i <= values.Length; i++)
                command.Parameters.Add(new SqliteParameter { ParameterName = "$" + i });
        }
        for (var i = 0; i < values.Length; i++)
        {
            command.Parameters[i].ResetSqliteType();
            command.Parameters[i].Value = values[i] is DateTime time
                ? (time - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerMillisecond
                : values[i] ?? DBNull.Value;
        }
        return command;
    }
}
