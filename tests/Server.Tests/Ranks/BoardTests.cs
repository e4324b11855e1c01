/*
 * Plays the leaderboards, the nightly tournament and the weekly league through signed-in clients
 * against a TestWorld whose clock the tests set. xUnit builds a new instance for each test and
 * runs InitializeAsync first, so a test begins with its own world and one player. The helpers of
 * RankRequests send the requests and unpack the replies, while world.Change goes straight to the
 * database to look or to tamper. Rounds end and scores rise only as world.Now moves, so the order
 * of clock changes and requests is part of each test.
 */
using System.Text.Json;
using static Brindlex.Server.Tests.RankRequests;

namespace Brindlex.Server.Tests;

public sealed class BoardTests : IAsyncLifetime
{
    /// <summary>
    /// Score does not throw on a refusal, so tests compare the name of the reply with this.
    /// </summary>
    const string Refused = "LeaderboardAdjustScoreError";

    TestWorld world = null!;
    Client player = null!;

    public async Task InitializeAsync()
    {
        world = await TestWorld.Start();
        player = await world.SignIn();
    }

    public async Task DisposeAsync() => await world.DisposeAsync();

    [Fact]
    public async Task PeopleShareAGroupUntilItsSeatsAreTakenAndResidentsOnlyEverRise()
    {
        // The loop ends with one person more than the seats for people. The expected list has
        // seven entries, so there are six people for five seats: five share group 1 and the sixth
        // opens group 2. The player is appended to ask a second time and must get the old group
        // back, not a new seat.
        List<Client> people = [player];
        while (people.Count <= Board.SeatsForPeople)
            people.Add(await world.SignIn());
        List<int> groups = [];
        foreach (var person in people.Append(player))
            groups.Add(await person.Join(world.Now));
        Assert.Equal([1, 1, 1, 1, 1, 2, 1], groups);

        var before = (await player.Load(Tournament())).Scores();
        // The board keeps the best score, so the 4000 that follows must leave 9000 standing.
        await player.Score(Tournament(), 9000);
        await player.Score(Tournament(), 4000);
        var seen = (await people[1].Load(Tournament())).Scores();
        Assert.Equal(seen, (await player.Load(Tournament())).Scores());
        // The clock has not moved between the two loads, so the player's row is the only one that
        // may differ.
        Assert.Equal(new(before) { [player.Id] = 9000 }, seen);

        // Nobody sends a score in these eleven hours, so whatever is gained comes from the
        // residents. No row may fall, and the sum must grow.
        world.Now += TimeSpan.FromHours(11);
        var later = (await player.Load(Tournament())).Scores();
        Assert.All(seen, row => Assert.True(later[row.Key] >= row.Value));
        Assert.True(later.Values.Sum() > seen.Values.Sum());
    }

    [Fact]
    public async Task AMatchThatEndsAfterMidnightCountsAndThePrizeComesOnceWhateverTheClockDoes()
    {
        var noon = world.Now;
        await player.Join(noon);
        // 12.1 hours is 12 hours and 6 minutes, which is just past midnight when the world starts
        // at noon. The score must still count and no prize may be out yet.
        world.Now = noon.AddHours(12.1);
        await player.Score(Tournament(), 100_000);
        Assert.Empty(await player.Prizes());

        world.Now = noon.AddDays(1);
        Assert.Equal(1, (int)(await player.Load(Tournament(active: false)))["individual_entry"]!["rank"]!);
        // Turning the clock back must not reopen a tournament that has ended: the higher score is
        // refused, and a year later there is still exactly one prize.
        world.Now = noon;
        Assert.Equal(Refused, (await player.Score(Tournament(), 150_000)).Name);
        world.Now = noon.AddYears(1);
        var prize = Assert.Single(await player.Prizes())!;
        Assert.Equal(
            ("tournament_leaderboard_reward", "rank_1"),
            ((string?)prize["name"], (string?)prize["data"]!["reward_tier_reference"])
        );
    }

    [Fact]
    public async Task AnEventsBoardTakesScoresThroughTheExtraMinutesAndThenPays()
    {
        // Single throws unless exactly one kitchen_heat is showing at the world's starting time,
        // so the test depends on the programme having it then.
        var showing = world.Change(db => db.Programme.At(db.Now).Single(showing => showing.Name == "kitchen_heat"));
        var board = Stage(showing.TargetReference!);
        await player.Score(board, 10_000);
        // Scores are taken 70 minutes after the end and refused after 80, so the extra time must
        // run out between the two. This board adds scores up: 10,000 twice gives 20,000.
        world.Now = showing.End.AddMinutes(70);
        await player.Score(board, 10_000);
        Assert.Equal(20_000, (await player.Load(board)).Scores()[player.Id]);
        Assert.Empty(await player.Prizes());

        world.Now = showing.End.AddMinutes(80);
        Assert.Equal(Refused, (await player.Score(board, 1)).Name);
        Assert.Equal(1, (int)Assert.Single(await player.Prizes())!["data"]!["final_rank"]!);
        // After 22 days the board no longer has an entry for the player.
        world.Now += TimeSpan.FromDays(22);
        Assert.Null((await player.Load(board))["individual_entry"]);
    }

    /// <summary>
    /// The cases are a negative score, one far too large, an unknown board, a stage board for
    /// "home", and a tournament that this player has not joined.
    /// </summary>
    [Theory]
    [InlineData("all_time", null, -1)]
    [InlineData("all_time", null, long.MaxValue)]
    [InlineData("no_such_board", null, 5)]
    [InlineData("stage_cumulative_earned", "home", 5)]
    [InlineData("tournament_highest_score_leaderboard", null, 5)]
    public async Task AnImpossibleScoreIsRefused(string type, string? stage, long score)
    {
        // The copy keeps the tournament's fields in every case; the two entries below replace the
        // type and add the stage.
        var board = new Dictionary<string, object?>(Tournament())
        {
            ["leaderboard_type"] = type,
            ["stage_reference"] = stage,
        };

        Assert.Equal(Refused, (await player.Score(board, score)).Name);
        // A refusal must leave no seat behind, and exactly one line in the log.
        Assert.Equal(0, world.Change(db => db.Number("SELECT count(*) FROM seats")));
        Assert.Single(world.Log);
    }

    [Fact]
    public async Task ARepeatedRequestIsAppliedOnce()
    {
        var change = new { leaderboard_types = new[] { new { leaderboard_type = "all_time", score = 100 } } };
        // The second "a" repeats a request and must add nothing, while "b" is new: 100 + 100 =
        // 200.
        foreach (var id in new[] { "a", "a", "b" })
            await player.Send("leaderboard_adjust_scores", change, id);

        Assert.Equal(200, (long)(await player.Load(AllTime))["individual_entry"]!["score"]!);
        // The id "a" was used for a score, yet an upload with it is still carried out, so an id
        // counts as repeated only for the same kind of request.
        Assert.Equal("UploadedRemoteData", (await player.Send("upload_remote_data", new { }, "a")).Name);
    }

    [Fact]
    public async Task NobodyEndsAMatchEveryFewSecondsButMayLookAtTheLeagueAsOften()
    {
        // Adding 0 points is how a game looks at the league. Forty looks at one instant must not
        // use up the allowance for the matches below.
        for (var i = 0; i < 40; i++)
            await player.AddPoints(0);
        // The clock stands still, so only part of the forty matches may count. All of them would
        // give 4000, but the total has to lie between 100 and 2000.
        for (var i = 0; i < 40; i++)
        {
            await player.Score(AllTime, 100);
            await player.AddPoints(100);
        }
        var before = await Total();
        // Thirty seconds make room for exactly one more match: the first score is taken and the
        // second refused, so the total grows by 100.
        world.Now += TimeSpan.FromSeconds(30);
        Assert.Equal("LeaderboardAdjustScoreRankChanges", (await player.Score(AllTime, 100)).Name);
        Assert.Equal(Refused, (await player.Score(AllTime, 100)).Name);

        Assert.InRange(before, 100, 2000);
        Assert.Equal(before + 100, await Total());
        Assert.InRange((long)(await player.Season())["latestScore"]!, 100, 2000);

        async Task<long> Total() => (long)(await player.Load(AllTime))["individual_entry"]!["score"]!;
    }

    [Fact]
    public async Task OthersSeeAPlayersLevelAndDecorations()
    {
        var rows = new[]
        {
            new { reference = "level", value = "7" },
            new { reference = "equipped_frame", value = "gold" },
        };
        await player.Upload(new() { ["player_data"] = rows });
        // The score is large to bring the player into the rows loaded; Single below throws if the
        // row is missing.
        await player.Score(AllTime, 200_000_000);

        var entries = (await (await world.SignIn()).Load(AllTime))["top_entries"]!.AsArray();
        var entry = entries.Single(row => (long)row!["entry_id"]! == player.Id)!;
        Assert.Equal((7, "gold"), ((int)entry["level"]!, (string?)entry["equipped_decorations"]!["equipped_frame"]));
    }

    [Fact]
    public async Task NothingThatAPlayerUploadsSpoilsABoardForTheOthers()
    {
        var junk = new string('x', 1000);
        // Each value has the wrong size or type: a level near the top of a long, a name of 1000
        // characters, text for a number, and a list for a frame. The casts to object give the rows
        // one common type.
        var rows = new[]
        {
            new { reference = "level", value = (object)9_000_000_000_000_000_000 },
            new { reference = "unique_identifier_player_name", value = (object)junk },
            new { reference = "best_score", value = (object)junk },
            new { reference = "equipped_frame", value = (object)new[] { junk } },
        };
        await player.Upload(new() { ["player_data"] = rows });
        await player.Score(AllTime, 200_000_000);
        await player.Post(
            $"/platform/league/api/entities/{player.Id}",
            JsonSerializer.Serialize(
                new { point = 200_000_000, entityData = JsonSerializer.Serialize(new { name = junk }) }
            )
        );

        var other = await world.SignIn();
        // League groups depend on the level. Level 100 has to land this person in the player's
        // group, or the league reply would not contain the player's id.
        await other.AddPoints(0, level: 100);
        var board = await other.Load(AllTime);
        var entry = board["top_entries"]!.AsArray().Single(row => (long)row!["entry_id"]! == player.Id)!;
        Assert.InRange((long)entry["level"]!, 1, 999);
        var league = await other.Post(
            $"/platform/league/api/leagues/weekly/entities/{other.Id}",
            """{"above": 0, "below": 0, "top": 50}"""
        );
        var seen = await league.Content.ReadAsStringAsync();
        Assert.Contains($"\"{player.Id}\"", seen);
        // Looking for the first 100 characters also catches a name that was merely shortened to
        // 100 or more.
        Assert.All(
            [seen, $"{board}", $"{await other.Send("player_profile", new { user_id = player.Id })}"],
            text => Assert.DoesNotContain(junk[..100], text)
        );
    }

    [Fact]
    public async Task ATotalStopsAtTheLargestNumber()
    {
        // This score creates the seat, without which the UPDATE would have no row to change.
        await player.Score(AllTime, 1);
        // One below the limit, so adding 1000 would overflow a long. The total must stop at
        // long.MaxValue and not wrap round to a negative number.
        world.Change(db => db.Run("UPDATE seats SET score = $1", long.MaxValue - 1));
        await player.Score(AllTime, 1000);

        Assert.Equal(long.MaxValue, (await player.Load(AllTime)).Scores()[player.Id]);
    }

    [Fact]
    public async Task AScoreIsAnsweredWithTheNeighboursAmongAllAndAmongFriends()
    {
        // Two friends and the player make three rows, so the player goes from rank 3 with a score
        // of 1 to rank 1 with 200,000,000.
        var board = new Dictionary<string, object?>(AllTime) { ["facebook_ids"] = new[] { "1000", "1001" } };
        await player.Score(board, 1);
        var change = (await player.Score(board, 200_000_000)).Payload["rank_changes"]![0]!;

        Assert.True(Rank("surrounding_after") < Rank("surrounding_before"));
        Assert.Equal((3, 1), (Rank("surrounding_before_facebook"), Rank("surrounding_after_facebook")));

        int Rank(string rows) =>
            (int)change[rows]!.AsArray().Single(row => (long)row!["entry_id"]! == player.Id)!["rank"]!;
    }

    [Fact]
    public async Task PeopleShareALeagueGroupOnlyWithThoseOfNearbyStages()
    {
        List<int> groups = [];
        // Levels 9 and 12 must share a group, and 40 and 42 the next one. The expected list is
        // built from the first group's number, so that number itself may be anything.
        foreach (var level in new[] { 9, 40, 12, 42 })
        {
            var person = await world.SignIn();
            await person.AddPoints(0, level: level);
            groups.Add((int)(await person.Season())["bucketIndex"]!);
        }

        Assert.Equal([groups[0], groups[0] + 1, groups[0], groups[0] + 1], groups);
    }

    [Fact]
    public async Task TheLeagueMovesAPersonByTheLastSeasonThatTheySatIn()
    {
        Assert.Equal(0, (int)(await player.Season(previous: true))["latestRank"]!);
        List<int> tiers = [];
        // The first season lifts the player to tier 1 and the second to tier 2, though 52 weeks
        // pass after it: the empty seasons between do not count. A season with 0 points then drops
        // the player to tier 1.
        foreach (var (points, weeksAway) in new[] { (1_000_000, 1), (1_000_000, 52), (0, 1) })
        {
            // Both requests carry the same id, so the points count once, as latestScore shows
            // below. The id is made from the clock and is therefore new in each round.
            await player.AddPoints(points, requestId: $"{world.Now}");
            await player.AddPoints(points, requestId: $"{world.Now}");
            world.Now += TimeSpan.FromDays(7 * weeksAway);
            Assert.Equal(points, (long)(await player.Season(previous: true))["latestScore"]!);
            tiers.Add((int)(await player.Season())["tier"]!["index"]!);
        }

        Assert.Equal([1, 2, 1], tiers);
        Assert.Empty(await player.Prizes());
        Assert.False((await player.AddPoints(-5)).IsSuccessStatusCode);
    }
}
