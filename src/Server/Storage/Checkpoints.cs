using Microsoft.Data.Sqlite;

namespace Brindlex.Server;

/// <summary>
/// Changes are first written to SQLite's log, and now and then copied from it into the file. In a turn, everybody would wait
/// for that some hundredths of a second, so it is done beside them. What one copy fails to do is left to the next.
/// </summary>
sealed class Checkpoints(string connectionString)
{
    const int TurnsBetween = 400;

    int turns;
    Task latest = Task.CompletedTask;

    /// <summary>To be called in the turn.</summary>
    public void CountTurn()
    {
        if (++turns % TurnsBetween == 0 && latest.IsCompleted)
            latest = Task.Run(Copy);
    }

    public void AwaitLatest() => Task.WaitAny(latest);

    void Copy()
    {
        using var connection = new SqliteConnection(connectionString);
        connection.Open();
        using var checkpoint = new SqliteCommand("PRAGMA wal_checkpoint", connection);
        checkpoint.ExecuteNonQuery();
    }
}
