using System.Diagnostics;
using Brindlex.Server.Tests;

namespace Brindlex.Bench;

/// <summary>The server in a process of its own, under the requests of this one.</summary>
static class ServerLoad
{
    const int Players = 50,
        Seconds = 10,
        WarmUpSeconds = 3;

    /// <summary>Each player's pace: together a little more than the goal.</summary>
    static readonly TimeSpan Pace = TimeSpan.FromSeconds(Players / 1100.0);

    /// <summary>What a game sends around one match and one visit to the lobby.</summary>
    static readonly Func<Client, Task>[] Mix =
    [
        player => Ask(player, "challenges_fetch_ghosts", new { scores = new[] { 3000, 4000 } }, "FetchGhostsSuccess"),
        player =>
            Ask(
                player,
                "leaderboard_adjust_scores",
                new { leaderboard_types = new[] { new { leaderboard_type = "all_time", score = 9 } } },
                "LeaderboardAdjustScoreRankChanges",
                null
            ),
        player => Ask(player, "packs", new { low_on_content = false }, "NoNewPacks"),
        player => Upload(player, 20),
        player => Ask(player, "get_commands", null, "GetCommands"),
        player =>
            Ask(player, "leaderboard_load", new { leaderboard_type = "all_time", num_entries = 50 }, "LeaderboardLoad"),
        player => Ask(player, "player_profile", new { user_id = player.Id }, "PlayerProfileLoadSuccess"),
        player => Upload(player, 5),
        player => Ask(player, "ab_test_load", null, "AbTestLoad"),
        player => Ask(player, "download_remote_data", new { last_sync = player.Mark }, "RemoteDataUpToDate"),
    ];

    public static Figure Kills()
    {
        const int kills = 100;
        var (faults, uploads) = Task.Run(() => KilledServer.Run(kills)).Result;
        faults.ForEach(Console.Error.WriteLine);
        return new(
            $"{faults.Count} lost or torn of {uploads} acknowledged uploads in {kills} kills",
            "none",
            faults.Count == 0
        );
    }

    public static Figure UsualMix()
    {
        var folder = Directory.CreateTempSubdirectory("brindlex-server-").FullName;
        Figure figure;
        using (var server = new ServerProcess(folder))
            figure = Task.Run(() => Measure(server.Url)).Result;
        Directory.Delete(folder, recursive: true);
        return figure;
    }

    static async Task<Figure> Measure(string url)
    {
        var players = await Task.WhenAll(Enumerable.Range(0, Players).Select(_ => Client.SignIn(url)));
        await Task.WhenAll(players.Select(player => Upload(player, 150)));
        await Task.WhenAll(players.Select((player, seat) => Play(player, seat, WarmUpSeconds)));

        var clock = Stopwatch.StartNew();
        var times = (await Task.WhenAll(players.Select((player, seat) => Play(player, seat, Seconds))))
            .SelectMany(own => own)
            .ToList();
        var rate = times.Count / clock.Elapsed.TotalSeconds;
        var median = times.Median();
        return new(
            $"{rate:0} requests a second from {Players} players, median {median:0.00} ms, 99 in 100 under {times.Percentile(.99):0.0} ms",
            "1,000 a second, median under 5 ms",
            rate >= 1000 && median < 5
        );
    }

    static async Task<List<double>> Play(Client player, int seat, int seconds)
    {
        var clock = Stopwatch.StartNew();
        var times = new List<double>();
        for (var due = Pace * seat / Players; clock.Elapsed.TotalSeconds < seconds; due += Pace)
        {
            if (due - clock.Elapsed is { Ticks: > 0 } early)
                await Task.Delay(early);
            var sent = clock.Elapsed;
            await Mix[(seat + times.Count) % Mix.Length](player);
            times.Add((clock.Elapsed - sent).TotalMilliseconds);
        }
        return times;
    }

    static async Task Ask(Client player, string name, object? payload, params string?[] replies) =>
        Expect(replies, (await player.Send(name, payload)).Name);

    static async Task Upload(Client player, int rows) =>
        Expect(
            ["UploadedRemoteData"],
            await player.Upload(
                new()
                {
                    ["player_data"] = Enumerable
                        .Range(0, rows)
                        .Select(i => new
                        {
                            guid = Guid.NewGuid(),
                            reference = $"key_{i}",
                            value = $"{Random.Shared.Next()}",
                        }),
                }
            )
        );

    static void Expect(string?[] wanted, string? reply)
    {
        if (!wanted.Contains(reply))
            throw new InvalidOperationException($"The server answered {reply}, not {wanted[0]}.");
    }
}
