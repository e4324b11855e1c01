/*
 * Measures the player's database in three ways: whether it starts correctly after its process is
 * killed, how its queued writes compare with plain SQLite, and how long a read takes when the
 * queue is idle. The two timings run inside InNewDatabase, which points the shared Database at an
 * empty temporary folder and removes that afterwards. Database is static state, so these
 * measurements cannot run side by side.
 */
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Game.Tests;
using Microsoft.Data.Sqlite;

namespace Brindlex.Bench;

/// <summary>What the player's database survives, and what its queue costs.</summary>
static class PlayerData
{
    public static Figure Kills()
    {
        const int kills = 200;
        var (faults, steps, midWrite) = KilledEarner.Run(kills);
        faults.ForEach(Console.Error.WriteLine);
        return new(
            $"{faults.Count} wrong starts after {kills} kills, {midWrite} of them in mid-write, {steps} transactions",
            "none",
            faults.Count == 0
        );
    }

    /// <summary>Both are timed until the rows are on the disk, in turns. The plain side prepares its statement once.</summary>
    public static Figure QueuedWrites() =>
        InNewDatabase(() =>
        {
            // Built outside the timed work. Both sides write these same references in every run,
            // so the plain side inserts rows the first time and replaces them later.
            var records = Enumerable.Range(0, 10_000).Select(i => new PlayerItem($"item{i}", i)).ToList();
            // Opened only after InNewDatabase has set the folder, since the path depends on it.
            // Without pooling, disposing the connection really closes the file, which has to
            // happen before the folder is deleted.
            using var plain = new SqliteConnection($"Data Source={Database.DBPath};Pooling=False");
            plain.Open();
            // These settings belong to the connection, so they have to be made on this one before
            // the first timed write.
            using (
                var pragmas = new SqliteCommand("PRAGMA journal_mode = TRUNCATE; PRAGMA temp_store = MEMORY;", plain)
            )
                pragmas.ExecuteNonQuery();

            // The two sides alternate, so a slow spell of the disk touches both. With 31 runs the
            // median is the 16th smallest value.
            var runs = Enumerable
                .Range(0, 31)
                .Select(_ => (Queued: Samples.Milliseconds(Queued), Plain: Samples.Milliseconds(Plain)))
                .ToList();
            var queued = runs.Select(run => run.Queued).Median();
            var direct = runs.Select(run => run.Plain).Median();
            return new(
                $"{queued:0} ms for 10,000 records, {queued / direct:0.00} times plain SQLite",
                "at most 1.5 times",
                queued <= 1.5 * direct
            );

            void Queued()
            {
                foreach (var record in records)
                    Database.Save(record);
                // Flush is part of the timed work; without it only the queueing would be measured.
                // A false result stops the figure rather than timing writes that failed.
                if (!Database.Flush())
                    throw new InvalidOperationException("A write failed.");
            }

            void Plain()
            {
                // One transaction holds all 10,000 rows, so the plain side pays for one commit,
                // not one for each row.
                using var transaction = plain.BeginTransaction();
                using var insert = new SqliteCommand(
                    "INSERT OR REPLACE INTO player_items (reference, quantity, sync_status, guid) VALUES (@0, @1, @2, @3);",
                    plain,
                    transaction
                );
                // The parameters are created once and only their values change, so the statement
                // is reused for each record. The nulls are overwritten before the first execution.
                var values = Enumerable
                    .Range(0, 4)
                    .Select(i => insert.Parameters.AddWithValue($"@{i}", null))
                    .ToArray();
                foreach (var record in records)
                {
                    values[0].Value = record.ItemReference;
                    values[1].Value = record.Quantity;
                    values[2].Value = record.Status;
                    values[3].Value = record.Guid;
                    insert.ExecuteNonQuery();
                }
                transaction.Commit();
            }
        });

    /// <summary>
    /// Each of the 1,001 reads follows its own pause, and the pause lies outside the timed work.
    /// </summary>
    public static Figure IdleRead() =>
        InNewDatabase(() =>
        {
            var median = Enumerable
                .Range(0, 1001)
                .Select(_ =>
                {
                    // Long enough for the worker to fall asleep.
                    Thread.Sleep(2);
                    return Samples.Milliseconds(() => Database.Where<PlayerItem>("reference", "soft_currency"));
                })
                .Median();
            return new($"{median:0.000} ms", "under 0.2 ms", median < .2);
        });

    /// <summary>
    /// The order matters: the old database is closed before the folder changes, the new one is
    /// loaded from the new folder, and it is closed again before its files are deleted.
    /// </summary>
    static Figure InNewDatabase(Func<Figure> measure)
    {
        Database.Close();
        var folder = DataFolder.Path = Directory.CreateTempSubdirectory("brindlex-").FullName;
        Database.Load();
        var figure = measure();
        Database.Close();
        Directory.Delete(folder, recursive: true);
        return figure;
    }
}
