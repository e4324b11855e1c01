/*
 * Runs the SQLite-backed store through a live TestGame and asks what survives rollbacks, refused
 * writes, a full disk and damaged files. Tests change data through the game's user or directly
 * through Database, and many then restart the game, so the assertions see what reached the file
 * and not what memory still held. A write can fail after its call has returned; the failure then
 * shows in Flush's result or in game.Reports, which is why tests flush or run the game before they
 * assert.
 */
using Brindlex.Data;
using Brindlex.Engine;
using Microsoft.Data.Sqlite;

namespace Brindlex.Game.Tests;

public sealed class DatabaseTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    (long Coins, long Gems) Purse => (game.User.SoftCurrency, game.User.HardCurrency);

    /// <summary>
    /// The trigger aborts only inserts of the hard_currency row, so other writes still succeed and
    /// a test can make one statement of a transaction fail.
    /// </summary>
    internal static void RefuseGems() =>
        Database.NonQuery(
            """
            CREATE TRIGGER refuse BEFORE INSERT ON player_items WHEN new.reference = 'hard_currency' BEGIN SELECT RAISE(ABORT, 'refused'); END;
            """
        );

    /// <summary>
    /// Disposing without Commit undoes a transaction. Both committed gives 1 + 2 = 3 coins and 4
    /// gems; only the outer gives 1 and 0; an undone outer takes the committed inner with it,
    /// leaving 0 and 0.
    /// </summary>
    [Theory]
    [InlineData(true, true, 3, 4)]
    [InlineData(false, true, 1, 0)]
    [InlineData(true, false, 0, 0)]
    public void WhatATransactionUndoesIsGoneFromFileAndMemory(bool commitInner, bool commitOuter, long coins, long gems)
    {
        using (var outer = new Transaction())
        {
            game.User.GrantSoftCurrency(1);
            using (var inner = new Transaction())
            {
                game.User.GrantSoftCurrency(2);
                game.User.GrantHardCurrency(4);
                if (commitInner)
                    inner.Commit();
            }
            if (commitOuter)
                outer.Commit();
        }
        // This grant builds on the balance in memory. Had undone coins stayed there, the third
        // case could end at 13 instead of 10.
        game.User.GrantSoftCurrency(10);
        game.Restart();
        Assert.Equal((coins + 10, gems), Purse);
    }

    [Fact]
    public void AFailedWriteIsReportedUndoesItsWholeTransactionAndStopsNothingElse()
    {
        RefuseGems();
        using (var transaction = new Transaction())
        {
            game.User.GrantSoftCurrency(100);
            // The trigger refuses this row, yet neither this call nor Commit throws. The failure
            // arrives later as a report, and the 100 coins go with it.
            Database.SaveAll([new PlayerItem("hard_currency", 5)]);
            transaction.Commit();
        }
        Database.Flush();
        game.RunUntil(() => game.Reports.Count > 0);
        Assert.StartsWith("DatabaseWriteException", Assert.Single(game.Reports));

        game.User.GrantSoftCurrency(1);
        game.Restart();
        Assert.Equal((1, 0), Purse);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFullDiskKeepsWhatWasCommittedAndNothingAfterTheWriteThatItRefused(bool inTransaction)
    {
        game.User.GrantSoftCurrency(5);
        Database.NonQuery("CREATE TABLE ballast (bytes BLOB);");
        // SQLite does not lower this limit below the file's present size, so the effect is that
        // the file can no longer grow.
        Database.NonQuery("PRAGMA max_page_count = 1;");
        Assert.True(Database.Flush());

        if (inTransaction)
            Database.StartTransaction();
        Database.NonQuery("INSERT INTO ballast VALUES (zeroblob(10000000));");
        if (inTransaction)
            Database.CommitTransaction();
        // Comes after the refused write, so it must be lost as well, even though the grant itself
        // is small. Flush returning false is the sign of it.
        game.User.GrantSoftCurrency(100);
        Assert.False(Database.Flush());

        game.Restart();
        Assert.Equal((5, 0), Purse);
    }

    [Fact]
    public void WhileTheDiskStandsStillAllIsReadBackAndNothingOvertakesAPreference()
    {
        Database.Flush();
        using var disk = new ManualResetEventSlim();
        // Holds up the file queue until disk.Set, so later writes stay queued. The two-minute
        // limit keeps a read that waits for the queue from hanging for good.
        QueuedFiles.Run(() => disk.Wait(TimeSpan.FromMinutes(2)));

        Preferences.Set("first", 1);
        Database.Save(new PlayerItem("second", 2));
        var stored = Database.WhenStored();
        // Results are collected while the queue is blocked and asserted after its release, so a
        // failed assertion cannot leave the queue waiting.
        var read = (Preferences.GetInt("first"), Database.Where<PlayerItem>("reference", "second")[0].Quantity);
        var overtook = stored.IsCompleted;
        disk.Set();

        Assert.Equal((1, 2), read);
        Assert.False(overtook);
        Assert.True(Database.Flush());
        Assert.Contains("first", File.ReadAllText(DataFolder.File("preferences.json")));
    }

    [Fact]
    public void ABulkSaveThatThrowsLeavesNoTransactionOpen()
    {
        // Here the error reaches the caller directly. If the bulk save left its transaction open,
        // the coin granted next would belong to it and be gone after the restart.
        Assert.Throws<DatabaseWriteException>(() =>
            Database.SaveAll([new PlayerItem("hard_currency", 5)], "no_such_key", ["quantity"])
        );
        game.User.GrantSoftCurrency(1);
        game.Restart();
        Assert.Equal((1, 0), Purse);
    }

    [Fact]
    public void AFailedReadAndAForgottenReaderAreErrorsOfTheirCallerOnly()
    {
        Assert.Throws<DatabaseReadException>(() => Database.CountQuery("SELECT COUNT(*) FROM nowhere;"));
        // While this reader is open, a second query fails for its own caller; the open reader must
        // still deliver its row, and queries work again once it is disposed.
        using (var open = Database.ReadTable("player_items"))
        {
            Assert.StartsWith(
                "Reader was not closed",
                Assert.Throws<DatabaseReadException>(Database.All<UserData>).Message
            );
            Assert.True(open.Read());
        }
        Assert.NotEmpty(Database.All<UserData>());
    }

    [Fact]
    public void LongListsAreReadAndUpdatedWhole()
    {
        var keys = Enumerable.Range(0, 2000).Select(i => $"key{i}").ToList();
        Database.SaveAll(keys.Select(key => new UserData(key, "old")));
        // A key missed here keeps "old", and one missed by WhereIn is not returned, so the count
        // of 2000 covers both calls.
        Database.UpdateAll<UserData>("reference", keys, "value", "new");
        Assert.Equal(2000, Database.WhereIn<UserData>("reference", keys).Count(row => row.Value == "new"));
    }

    [Fact]
    public void APreservedColumnIsWrittenOnlyForANewRow()
    {
        // The first save inserts quantity 1; the second finds the row and must leave the preserved
        // quantity alone, so 2 is never stored.
        foreach (var quantity in new[] { 1, 2 })
            Database.Save(new PlayerItem("token", quantity), "reference", ["quantity"]);
        Assert.Equal(1, Assert.Single(Database.Where<PlayerItem>("reference", "token")).Quantity);
    }

    [Fact]
    public void AnUnreadableRowIsReportedLeftOutAndKept()
    {
        game.User.GrantHardCurrency(7);
        // SQLite keeps text that is no number as text even in an INTEGER column, so the row exists
        // but cannot be read as an item.
        Database.NonQuery("UPDATE player_items SET quantity = 'plenty' WHERE reference = 'soft_currency';");
        game.Restart();
        Assert.Equal((0, 7), Purse);
        Assert.Contains(game.Reports, report => report.StartsWith("UnreadableRow"));
        Assert.True(Database.Exists<PlayerItem>("quantity", "plenty"));

        // Writes the coin row anew; the unreadable content must then be found in unreadable_rows.
        game.User.GrantSoftCurrency(1);
        Assert.Equal(
            1,
            Database.CountQuery("SELECT COUNT(*) FROM unreadable_rows WHERE content ->> 'quantity' = 'plenty';")
        );
    }

    /// <summary>
    /// The damage covers 12,288 bytes, either from the start, over the SQLite header, or from byte
    /// 4096, which leaves the header intact.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4096)]
    public void ADamagedFileIsSetAsideAsItIs(int damageFrom)
    {
        byte[] damaged = [];
        game.Restart(() =>
        {
            damaged = File.ReadAllBytes(Database.DBPath);
            damaged.AsSpan(damageFrom, 3 * 4096).Fill(0xAB);
            File.WriteAllBytes(Database.DBPath, damaged);
        });
        Assert.Equal(damaged, File.ReadAllBytes(Database.DamagedFile!));
        Assert.Equal(1, game.User.Level);
    }

    [Fact]
    public void AFileFromWhenMigrationsWereCountedKeepsItsProgress()
    {
        game.Restart(() =>
        {
            Database.Delete();
            // Without pooling, disposing the connection really closes the file, so no handle is
            // left on it when the game opens it.
            using var old = new SqliteConnection($"Data Source={DataFolder.File("database.sqlite")};Pooling=False");
            old.Open();
            using var command = new SqliteCommand(
                """
                CREATE TABLE player_items (reference TEXT PRIMARY KEY NOT NULL, quantity INTEGER NOT NULL DEFAULT 0);
                INSERT INTO player_items VALUES ('hard_currency', 250);
                PRAGMA user_version = 2;
                """,
                old
            );
            command.ExecuteNonQuery();
        });
        Assert.Equal((250, 0), Purse);
    }

    /// <summary>
    /// Two kills mean three starts, and each must find balances that fit its step count and no
    /// fewer steps than were last flushed.
    /// </summary>
    [Fact]
    public void AGameThatIsKilledFindsWholeTransactionsAndAllThatWasFlushed() =>
        Assert.Empty(KilledEarner.Run(kills: 2).Faults);
}
