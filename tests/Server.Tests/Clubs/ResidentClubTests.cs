/*
 * Checks what residents do in clubs as time passes: they answer applications, apply to a club
 * founded by a person, and reach weekly goals. The tests push the world's clock forward and then
 * send a request, whose reply or stored rows show what happened in the skipped time. Two tests
 * start worlds of their own, one for an unusual clock and one to compare two histories, and leave
 * the inherited world unused.
 */
namespace Brindlex.Server.Tests;

public sealed class ResidentClubTests : ClubTest
{
    /// <summary>
    /// Asks for one result and takes its id, so the query has to rank the wanted club first; a
    /// search without a hit fails on the index.
    /// </summary>
    async Task<long> Find(string name) =>
        (long)
            (await Events(Players["stranger"], "clubs_search", new { query = name, number_of_results = 1 }))[
                "ClubsSearchSuccess"
            ]["clubs"]![0]!["id"]!;

    /// <summary>
    /// The stranger applies to a residents' club and is in it five minutes later. Three more hours
    /// bring requests to the leader's club, where the applicant's was already waiting, so a count
    /// of 4 to 6 needs residents to apply as well. A plain member is shown an empty list for the
    /// same club.
    /// </summary>
    [Fact]
    public async Task ResidentsAnswerWithinMinutesAndComeToAClubThatAPersonFounds()
    {
        var stranger = Players["stranger"];
        Assert.Equal(
            "ClubsSendJoinRequestSuccess",
            await Answer(stranger, "clubs_join", new { club_id = await Find("quizzly") })
        );
        World.Now += TimeSpan.FromMinutes(5);
        Assert.Equal("The Quizzly Cats", (string)(await Details(stranger))["name"]!);

        World.Now += TimeSpan.FromHours(3);
        Assert.InRange((await Details(Leader))["join_requests"]!.AsArray().Count, 4, 6);
        Assert.Empty((await Details(Players["member"]))["join_requests"]!.AsArray());
    }

    [Fact]
    public async Task AClockThatStandsLongBeforeTheShowKeepsNothingShut()
    {
        // The clock is set before Restart starts the server, so startup itself already runs at the
        // early date.
        await using var world = new TestWorld { Now = new(2001, 1, 3, 0, 0, 0, DateTimeKind.Utc) };
        await world.Restart();
        var player = await world.SignIn();
        foreach (
            var (request, payload) in new (string, object)[]
            {
                ("clubs_auto_join", new { number_of_recommendations = 1 }),
                ("ab_test_load", new { }),
                ("leaderboard_load", new { leaderboard_type = "all_time", num_entries = 50 }),
                ("leaderboard_load", new { leaderboard_type = "club_activity_leaderboard", num_entries = 50 }),
                ("player_profile", new { user_id = Resident.FirstAccount }),
            }
        )
            Assert.DoesNotContain("Error", await Answer(player, request, payload));
        Assert.InRange(await player.Join(world.Now), 1, 2);
        Assert.Equal(1, (int)(await player.Season())["bucketIndex"]!);
        // Comparing the joined log with an empty text, instead of counting lines, makes a failure
        // print what was logged.
        Assert.Equal("", string.Join("\n", world.Log));
    }

    /// <summary>
    /// Both worlds pass through the same ten days, one seen in a single look and the other in
    /// forty, six hours apart. Equal results mean that the residents' doings depend on the clock
    /// and not on when or how often requests arrive.
    /// </summary>
    [Fact]
    public async Task AClubsWeekIsTheSameHoweverOftenAnybodyLooks()
    {
        var (seldom, often) = (await WeekInNightOwls(looks: 1), await WeekInNightOwls(looks: 40));
        Assert.Equal(seldom, often);

        static async Task<string> WeekInNightOwls(int looks)
        {
            await using var world = await TestWorld.Start();
            var player = await world.SignIn();
            await Answer(player, "clubs_join", new { club_id = 1 });
            for (var look = 0; look < looks; look++)
            {
                world.Now += TimeSpan.FromDays(10) / looks;
                await Details(player);
            }
            // Joins the stored club with all chat lines and all commands in the world, so a
            // difference in any of the three shows up in one comparison.
            return world.Change(db =>
                db.Text(
                    "SELECT json || (SELECT group_concat(text) FROM chat_lines) || (SELECT group_concat(data) FROM commands) FROM clubs WHERE id = 1"
                )
            )!;
        }
    }

    /// <summary>
    /// With no matches the residents alone reach two goals. Six matches a day for seven days add
    /// 420 activity points, 21 wins (match % 2 gives three a day) and 294 clues, and then four
    /// goals are reached.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(6, 4)]
    public async Task ResidentsReachSomeGoalsAloneAndThePlayerDecidesTheOthers(int matchesADay, int goalsReached)
    {
        var player = Players["stranger"];
        await Answer(player, "clubs_join", new { club_id = await Find("owls") });
        // Moves to the end of the current week, so that the seven one-day steps below cover the
        // week after it.
        World.Now = Period.Week(World.Now).End;
        // Commands queued up to now, such as any from joining, are left out by Skip(before) below,
        // which relies on newer commands coming last.
        var before = CommandsOf(player).Count;
        for (var day = 0; day < 7; day++)
        {
            await Details(player);
            for (var match = 0; match < matchesADay; match++)
                await Answer(
                    player,
                    "clubs_add_progress",
                    new
                    {
                        activity_points_earned = 10,
                        games_won = match % 2,
                        answered_clues = 7,
                    }
                );
            World.Now += TimeSpan.FromDays(1);
        }
        var letters = CommandsOf(player).Skip(before).ToList();
        Assert.Equal(goalsReached, letters.Count(letter => letter.StartsWith("club_goal_reward")));
        Assert.Single(letters, letter => letter.StartsWith("club_activity_leaderboard_result"));

        // A year of absence may add two commands at most, so the rewards and results of some fifty
        // missed weeks must not pile up.
        World.Now += TimeSpan.FromDays(365);
        await Details(player);
        Assert.InRange(CommandsOf(player).Count - before - letters.Count, 0, 2);
        Assert.Empty(World.Log);
    }
}
