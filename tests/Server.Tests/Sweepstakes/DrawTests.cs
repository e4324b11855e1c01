/*
 * Plays sweepstakes draws through a real server: players upload entries as player_data, the clock
 * passes the showing's end, and places, prizes and letters are read back from the database.
 * InitializeAsync starts the server and picks the showing that the other methods use, so it has to
 * run before any upload. Entrant and Upload build the entries, and Letters reads what a player was
 * sent about the draw.
 */
namespace Brindlex.Server.Tests;

public sealed class DrawTests : IAsyncLifetime
{
    /// <summary>
    /// The clock must stand inside exactly one Sweepstakes showing, because InitializeAsync picks
    /// it with Single, which throws on none or on several.
    /// </summary>
    readonly TestWorld world = new() { Now = new(2026, 6, 24, 12, 0, 0, DateTimeKind.Utc) };
    Showing showing = null!;

    public async Task InitializeAsync()
    {
        await world.Restart();
        showing = world.Change(db => db.Programme.At(db.Now).Single(running => running.TargetModel == "Sweepstakes"));
    }

    public async Task DisposeAsync() => await world.DisposeAsync();

    [Fact]
    public async Task EveryEntrantHasOnePlaceAndItsPrizeOnceHoweverLateTheirEntriesArrive()
    {
        // Both start with no entries. The bystander stays without, while the late one uploads its
        // twenty only after the draw has ended.
        var (bystander, late) = (await Entrant(0), await Entrant(0));
        List<Client> entrants = [await Entrant(20), await Entrant(20), await Entrant(7), late];
        Assert.All(entrants, entrant => Assert.Empty(Letters(entrant)));

        world.Now = showing.End.AddHours(1);
        // The second round repeats the uploads and the restart after places and letters already
        // exist, so anything that is settled again would show up as a second place or letter.
        for (var round = 0; round < 2; round++)
        {
            foreach (var player in entrants.Prepend(bystander))
                await (player == late ? Upload(late, 10, 10) : player.UploadCoins(round));
            await world.Restart();
        }

        Assert.Empty(Letters(bystander));
        foreach (var entrant in entrants)
        {
            // Assert.Single demands exactly one place for the account, and PrizeFor turns that
            // place into a prize or null.
            var prize = world.Change(db =>
                new Draw(db, showing).PrizeFor(
                    Assert.Single(
                        db.Rows(
                            row => row.GetInt32(0),
                            "SELECT place FROM sweepstakes_places WHERE account = $1",
                            entrant.Id
                        )
                    )
                )
            );
            // A prize brings one granting letter for each of its items, and no prize brings one
            // plain letter. Comparing whole sequences also catches a letter sent twice.
            Assert.Equal(
                prize?.Items.Select(_ => "mailbox_message_grant_item") ?? ["mailbox_message"],
                Letters(entrant)
            );
        }
    }

    [Fact]
    public async Task NoUploadMakesMoreEntriesThanThePeriodsAllow()
    {
        var cheat = await world.SignIn();
        await Upload(cheat, 9999, -5);
        // The huge first period counts as 10 and the negative second one takes nothing away. Were
        // -5 added in, the total would be 5.
        Assert.Equal(10, world.Change(db => new Draw(db, showing).EntriesOf(cheat.Id)));
    }

    [Fact]
    public async Task AnEntryIsAsGoodAsAnyOther()
    {
        var (many, few) = (await world.SignIn(), await world.SignIn());
        // The draws differ only in their reference, which gives 200 separate orders of the same
        // two players.
        var weeks = Enumerable.Range(0, 200).Select(week => showing with { Reference = $"draw_{week}" }).ToList();
        await many.Upload(Entries(weeks, 10, 5));
        await few.Upload(Entries(weeks, 5));
        var ahead = world.Change(db =>
            weeks.Select(week => new Draw(db, week)).Count(draw => draw.PlaceOf(many.Id) < draw.PlaceOf(few.Id))
        );
        // With 15 entries against 5, the first player should lead in 15 of 20 cases, so in about
        // 150 of 200 draws. The range allows for chance, at a little over three standard
        // deviations each way.
        Assert.InRange(ahead, 130, 170);
    }

    async Task<Client> Entrant(int entries)
    {
        var player = await world.SignIn();
        // Fills the first period up to 10 and puts the rest in the second: 20 becomes 10 and 10, 7
        // becomes 7 and 0.
        await Upload(player, Math.Min(entries, 10), Math.Max(entries - 10, 0));
        return player;
    }

    Task<string?> Upload(Client player, params int[] periods) => player.Upload(Entries([showing], periods));

    /// <summary>
    /// Makes one record for each draw and period. The guid comes from these two alone, so a
    /// repeated upload carries the same guids: periods 10 and 5 of draw_3 become draw_3/0 with
    /// value 10 and draw_3/1 with value 5.
    /// </summary>
    static Dictionary<string, object> Entries(List<Showing> draws, params int[] periods) =>
        new()
        {
            ["player_data"] = draws.SelectMany(draw =>
                periods.Select(
                    (entries, index) =>
                        new
                        {
                            guid = $"{draw.Reference}/{index}",
                            reference = $"{draw.Reference}.period_{index}",
                            value = $"{entries}",
                        }
                )
            ),
        };

    /// <summary>
    /// Finds the draw's letters by their title key in the command data, so that other waiting
    /// commands don't count.
    /// </summary>
    List<string> Letters(Client player) =>
        [
            .. world
                .Change(db => Commands.Waiting(db, player.Id))
                .Where(command => command.Data.ToString().Contains("sweepstakes.draw_title"))
                .Select(command => command.Name),
        ];
}
