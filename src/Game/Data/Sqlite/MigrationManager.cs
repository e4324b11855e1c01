using Microsoft.Data.Sqlite;

namespace Brindlex.Data;

/// <summary>Brings the schema of a database file up to date when it is opened.</summary>
public static class MigrationManager
{
    static readonly Dictionary<string, Migration> migrations = [];

    /// <summary>Registers the game's own migrations.</summary>
    public static void AddMigrations() => AddMigrations(Migrations.All);

    /// <summary>Replaces the list of migrations.</summary>
    public static void AddMigrations(IEnumerable<Migration> list)
    {
        migrations.Clear();
        foreach (var migration in list)
            migrations.Add(migration.Timestamp, migration);
    }

    /// <summary>Runs every migration that the file does not record yet, each in a transaction with its record.</summary>
    public static void Migrate(SqliteConnection connection)
    {
        if (migrations.Count == 0)
            AddMigrations();
        using var command = connection.CreateCommand();
        command.CommandText = "PRAGMA user_version;";
        // Old versions of the game counted the migrations they had run instead of recording them.
        var counted = Convert.ToInt64(command.ExecuteScalar());
        command.CommandText = "CREATE TABLE IF NOT EXISTS migrations (timestamp TEXT PRIMARY KEY NOT NULL);";
        command.ExecuteNonQuery();

        var applied = Applied(command);
        var position = 0;
        foreach (var migration in migrations.Values.OrderBy(migration => migration.Timestamp, StringComparer.Ordinal))
        {
            position++;
            if (applied.Contains(migration.Timestamp))
                continue;
            using var transaction = connection.BeginTransaction();
            command.Transaction = transaction;
            if (position > counted)
            {
                command.CommandText = migration.Sql;
                command.ExecuteNonQuery();
            }
            command.CommandText = "INSERT OR IGNORE INTO migrations (timestamp) VALUES (@timestamp);";
            command.Parameters.AddWithValue("@timestamp", migration.Timestamp);
            command.ExecuteNonQuery();
            command.Parameters.Clear();
            transaction.Commit();
        }
    }

    static HashSet<string> Applied(SqliteCommand command)
    {
        command.CommandText = "SELECT * FROM migrations;";
        using var reader = command.ExecuteReader();
        var applied = new HashSet<string>();
        while (reader.Read())
            applied.Add(reader.GetString(0));
        return applied;
    }
}
