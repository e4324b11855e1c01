/*
 * Checks how things that fall due are settled: in order of time, once, with the same outcome after
 * a kill, and again after a failure. Lottery is a feature made for these tests whose handler
 * leaves a command for the account named in the key. Draw puts such a thing in the queue, the test
 * moves world.Now past its time, and Prizes or Paid reads the commands that came of it.
 */
namespace Brindlex.Server.Tests;

public sealed class SettlingTests : IAsyncLifetime
{
    /// <summary>Pays a drawn amount to the account that a key starts with.</summary>
    sealed class Lottery() : Feature("lottery")
    {
        /// <summary>
        /// Runs after the command is added but before the handler ends, so a test can fail or copy
        /// the files in the middle of a settlement.
        /// </summary>
        public Action<Due>? Paid { get; set; }

        public override void Map(Routes routes) =>
            routes.Settles(
                "draw",
                (db, due) =>
                {
                    // Keys have the form account/name, as Draw builds them. The amount is drawn
                    // from a Chance for the key, so settling the same key again can give the same
                    // amount.
                    var name = due.Key.Split('/');
                    Commands.Add(
                        db,
                        long.Parse(name[0]),
                        name[1],
                        new { at = db.Now, won = db.Chance(due.Key).Next(1000) }
                    );
                    Paid?.Invoke(due);
                }
            );
    }

    readonly Lottery lottery = new();
    readonly TestWorld world = new();
    Client player = null!;

    public async Task InitializeAsync()
    {
        // The feature has to be set before the start, when its handler is registered.
        world.ExtraFeature = lottery;
        await world.Restart();
        player = await world.SignIn();
    }

    public async Task DisposeAsync() => await world.DisposeAsync();

    void Draw(string name, int days) =>
        world.Change(db => Due.Add(db, "draw", $"{player.Id}/{name}", db.Now.AddDays(days)));

    List<Commands.Command> Prizes() => world.Change(db => Commands.Waiting(db, player.Id));

    IEnumerable<string> Paid() => Prizes().Select(prize => prize.Name);

    [Fact]
    public void ThingsAreSettledInOrderOfTimeAndOnceThoughTheClockGoesBack()
    {
        var start = world.Now;
        Draw("late", 2);
        Draw("early", 1);
        // Due after 400 days, so a year later it must still be waiting.
        Draw("to come", 400);
        world.Now = start.AddYears(1);
        Assert.Equal(["early", "late"], Paid());

        // The key "early" has been paid. Adding it again after the clock went back must not pay it
        // twice.
        world.Now = start;
        Draw("early", 1);
        world.Now = start.AddYears(1);
        Assert.Equal(["early", "late"], Paid());
    }

    [Fact]
    public async Task KilledInTheMiddleItSettlesAgainWithTheSameOutcome()
    {
        Draw("first", 1);
        Draw("second", 2);
        // The other seed and the later clock show that neither decides the outcome: the prizes
        // must match down to the time written in them.
        await using var survivor = new TestWorld
        {
            ExtraFeature = new Lottery(),
            Seed = 99,
            Now = world.Now.AddYears(1),
        };
        // The files as they are at this instant are all that a killed process leaves.
        lottery.Paid = _ =>
        {
            // SQLite keeps recent commits in the -wal file, so both files are needed. The hook
            // runs for each draw and the later copy overwrites the earlier, which leaves the state
            // in the middle of the second settlement.
            File.Copy(world.DataFile, survivor.DataFile, overwrite: true);
            File.Copy(world.DataFile + "-wal", survivor.DataFile + "-wal", overwrite: true);
        };
        world.Now = world.Now.AddDays(3);
        var prizes = Prizes().ConvertAll(prize => prize.Data.GetRawText());

        await survivor.Restart();
        Assert.Equal(2, prizes.Count);
        Assert.Equal(
            prizes,
            survivor.Change(db => Commands.Waiting(db, player.Id)).Select(prize => prize.Data.GetRawText())
        );
    }

    [Fact]
    public void AThingThatFailsIsUndoneHoldsNothingUpAndIsTriedAgain()
    {
        Draw("broken", 1);
        Draw("sound", 2);
        // Throws after the command was added, so an absent prize shows that the addition was
        // undone.
        lottery.Paid = due => Assert.DoesNotContain("broken", due.Key);
        world.Now = world.Now.AddDays(3);
        Assert.Equal(["sound"], Paid());
        Assert.Contains("broken", Assert.Single(world.Log));

        lottery.Paid = null;
        // The retry succeeds within the hour. "broken" now comes last, though it was due first,
        // because its command was added later.
        world.Now = world.Now.AddHours(1);
        Assert.Equal(["sound", "broken"], Paid());
    }

    [Fact]
    public async Task WhatNeedsAPersonsDataRidesOnTheirFirstUploadPastTheEnd()
    {
        world.Change(db => Due.AddAfterUpload(db, "draw", $"{player.Id}/entries", db.Now.AddDays(1), player.Id));
        // An upload before the end does not settle it.
        Assert.Equal("UploadedRemoteData", await player.UploadCoins(1));
        world.Now = world.Now.AddDays(2);
        // The time is past, but somebody else's upload must not settle it either.
        await (await world.SignIn()).UploadCoins(1);
        Assert.Empty(Paid());

        // The player's own upload settles it, and the reply changes to tell the game that a
        // command is waiting.
        Assert.Equal("GetCommands", await player.UploadCoins(2));
    }
}
