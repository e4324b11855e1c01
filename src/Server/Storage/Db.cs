using Microsoft.Data.Sqlite;

namespace Brindlex.Server;

/// <summary>Statements with their values as $1, $2 and so on, each prepared once.</summary>
sealed class Db(SqliteConnection connection, TimeProvider clock) : IDisposable
{
    readonly Dictionary<string, SqliteCommand> prepared = [];

    public DateTime Now => clock.GetUtcNow().UtcDateTime;

    public int Run(string sql, params object?[] values) => Command(sql, values).ExecuteNonQuery();

    public string? Text(string sql, params object?[] values) => Command(sql, values).ExecuteScalar() as string;

    public long? Number(string sql, params object?[] values) => Command(sql, values).ExecuteScalar() as long?;

    public List<T> Rows<T>(Func<SqliteDataReader, T> read, string sql, params object?[] values)
    {
        using var reader = Command(sql, values).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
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
            command.Parameters[i].Value = values[i] ?? DBNull.Value;
        }
        return command;
    }
}
