/*
 * Measures the boards from both ends: the frames while a long leaderboard scrolls, the time the
 * server takes to load four boards, and the settling of prizes after a year's absence. Register
 * hands out the measurements by name. The server ones each start a TestWorld and move its clock by
 * hand, so the dates they need come without waiting.
 */
using System.Diagnostics;
using Brindlex.Data;
using Brindlex.Events;
using Brindlex.RefData;
using Brindlex.Server.Tests;

namespace Brindlex.Bench;

/// <summary>Leaderboards, the league and the tournament.</summary>
sealed class RankFigures : IBenchArea
{
    const int Rows = 200;

    /// <summary>
    /// Figures are synchronous functions, so the two asynchronous measurements are started on the
    /// thread pool and waited for. There they capture no context of the calling thread, which is
    /// blocked meanwhile.
    /// </summary>
    public void Register(Dictionary<string, Func<Figure>> figures)
    {
        figures["twelve-weeks"] = TwelveWeeks.Measure;
        figures["board-frames"] = ScrollFrames;
        figures["board-load"] = () => Task.Run(BoardLoad).Result;
        figures["year-away"] = () => Task.Run(YearAway).Result;
    }

    static Figure ScrollFrames()
    {
        using var game = PlayedGame.Undisturbed(
            level: 8,
            _ => PlayerAchievementStore.Add(AchievementType.LeagueInfoModalFtue, completed: true)
        );
        SettingStore.Set("number_of_top_leaderboard_entries", Rows);
        game.Tap("Ranks");
        game.Tap("All time");
        var list = game.WaitFor<PlayerEntries>();
        // Measuring starts only when all 200 entries are in the list and have been stepped and
        // drawn once, so loading and first layout stay out of the frames.
        game.Until(() => list.VisibleEntries.Count == Rows);
        game.Step(1);
        game.Host.Draw();
        game.WaitsForServer = false;

        // Runs until the list has reached its lower end. The wheel turns on frames 0, 5, 10 and so
        // on, and the function's result tells the measurement which frames scrolled.
        return PacedFrames.Measure(
            game,
            _ => list.ScrollRect.Normalized > 0,
            frame =>
            {
                var scrolls = frame % 5 == 0;
                if (scrolls)
                    game.Host.Wheel(list.ScrollRect, -1);
                return scrolls;
            }
        );
    }

    /// <summary>On a Sunday night, when a week's evenings are to be added up.</summary>
    static async Task<Figure> BoardLoad()
    {
        await using var world = await TestWorld.Start();
        // The clock is moved before the player signs in, so the sign-in, the league entry and the
        // points all fall on the later date.
        world.Now = world.Now.AddDays(4.4);
        var player = await world.SignIn();
        await player.Join(world.Now);
        await player.AddPoints(500);
        (string Name, Func<Task> Load)[] boards =
        [
            ("all time", () => player.Load(RankRequests.AllTime, Rows)),
            ("tournament", () => player.Load(RankRequests.Tournament())),
            ("event", () => player.Load(RankRequests.Stage("kitchen_heat"))),
            (
                "league",
                () =>
                    player.Post(
                        $"/platform/league/api/leagues/weekly/entities/{player.Id}",
                        """{"above":2,"below":2,"top":50}"""
                    )
            ),
        ];

        Dictionary<string, double> medians = [];
        // Each board is loaded 200 times, one request after another, and has a median of its own.
        // The goal looks at the slowest of the four, so a fast board cannot hide a slow one.
        foreach (var (name, load) in boards)
        {
            List<double> times = [];
            while (times.Count < 200)
                times.Add(await Milliseconds(load));
            medians[name] = times.Median();
        }
        return new(
            string.Join(", ", medians.Select(board => $"{board.Key} {board.Value:0.0} ms")),
            "median under 10 ms",
            medians.Values.Max() < 10
        );
    }

    /// <summary>
    /// Plays the same year in two separate worlds. The prizes are compared as JSON text, and an
    /// empty list counts as a miss, since two runs without prizes would also be equal. The slower
    /// of the two times has to meet the limit.
    /// </summary>
    static async Task<Figure> YearAway()
    {
        var (first, firstPrizes) = await ComeBackAfterAYear();
        var (second, secondPrizes) = await ComeBackAfterAYear();
        var isSame = firstPrizes == secondPrizes && firstPrizes != "[]";
        return new(
            $"settled in {first:0} ms and {second:0} ms, with {(isSame ? "the same prizes" : "other prizes or none")}",
            "under 200 ms, twice the same",
            Math.Max(first, second) < 200 && isSame
        );
    }

    static async Task<(double Milliseconds, string Prizes)> ComeBackAfterAYear()
    {
        await using var world = await TestWorld.Start();
        var player = await world.SignIn();
        await player.Join(world.Now);
        await player.Score(RankRequests.Tournament(), 9000);
        await player.Score(RankRequests.Stage("kitchen_heat"), 900);
        await player.AddPoints(5000);
        await player.Send("clubs_auto_join", new { number_of_recommendations = 5 });
        // Asked once before the leap in time, so that this request is not the first one for prizes
        // when the clock is read later.
        await player.Prizes();

        // The restart comes after the leap, so the server starts up in the new year with the old
        // year's scores still to settle.
        world.Now = world.Now.AddYears(1);
        await world.Restart();
        // Only the first request after the restart is timed. The second, untimed one fetches the
        // text to compare, which relies on the prizes still being listed when asked for again.
        var time = await Milliseconds(player.Prizes);
        return (time, (await player.Prizes()).ToJsonString());
    }

    static async Task<double> Milliseconds(Func<Task> work)
    {
        var start = Stopwatch.GetTimestamp();
        await work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
