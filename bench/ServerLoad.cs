/*
 * Puts a server process under the load of 50 players and checks its request rate and median answer
 * time; a second figure counts uploads lost when the server is killed. UsualMix starts the server,
 * and Measure signs the players in, fills their data, joins them to clubs and opens their chats
 * before the load begins. PlayAll then runs one Play loop for each player, which walks through
 * Mix. Requests check their answers and throw, so a wrong answer ends the measurement instead of
 * counting as a fast one.
 */
using System.Diagnostics;
using System.Text.Json;
using Brindlex.Server.Tests;

namespace Brindlex.Bench;

/// <summary>The server in a process of its own, under the requests of this one.</summary>
static class ServerLoad
{
    /// <summary>
    /// LeastRate lies about 1 % under the 1,110 requests a second that Pace asks for: 50 players
    /// with one request each 45 ms. The goal can therefore be met only while the server nearly
    /// keeps up with the schedule.
    /// </summary>
    const int Players = 50,
        Seconds = 10,
        WarmUpSeconds = 15,
        SecondsWithoutPause = 3,
        LeastRate = 1099;
    const double LongestMedian = 1.3;
    const string Chat = "/platform/chat/api/messages";

    /// <summary>Each player's pace: together a little more than the goal.</summary>
    public static readonly TimeSpan Pace = TimeSpan.FromSeconds(Players / 1110.0);

    static readonly HttpClient Web = new();
    /// <summary>
    /// Filled by JoinClub and read by the chat requests, which fail for a player who is not in it.
    /// It is a plain dictionary, so the joining must be finished before the players run at the same
    /// time.
    /// </summary>
    static readonly Dictionary<Client, string> chatChannels = [];

    /// <summary>
    /// Mix copies this array and Lobby when the class is initialized, and static fields are
    /// initialized in the order they are written, so both must stay above it. With four visits of
    /// 14 requests, these three are 3 of 59.
    /// </summary>
    static readonly Func<Client, Task>[] EndOfAMatch =
    [
        player =>
            Ask(
                player,
                "leaderboard_adjust_scores",
                new { leaderboard_types = new[] { new { leaderboard_type = "all_time", score = 9 } } },
                "LeaderboardAdjustScoreRankChanges"
            ),
        player => Succeed(player.AddPoints(9)),
        player =>
            Ask(
                player,
                "clubs_add_progress",
                new { activity_points_earned = 1, answered_clues = 9 },
                "ClubsAddProgressSuccess"
            ),
    ];

    /// <summary>One visit to the lobby, its boards and its club.</summary>
    static readonly Func<Client, Task>[] Lobby =
    [
        player => Ask(player, "challenges_fetch_ghosts", new { scores = new[] { 3000, 4000 } }, "FetchGhostsSuccess"),
        player => Ask(player, "packs", new { low_on_content = false }, "NoNewPacks"),
        player => Upload(player, 20),
        player => Ask(player, "get_commands", null, "GetCommands"),
        player =>
            Ask(player, "leaderboard_load", new { leaderboard_type = "all_time", num_entries = 50 }, "LeaderboardLoad"),
        player => Ask(player, "player_profile", new { user_id = player.Id }, "PlayerProfileLoadSuccess"),
        player => Upload(player, 5),
        player => Ask(player, "ab_test_load", null, "AbTestLoad"),
        player => Ask(player, "download_remote_data", new { last_sync = player.Mark }, "RemoteDataUpToDate"),
        player =>
            Succeed(
                player.Post(
                    $"/platform/league/api/leagues/weekly/entities/{player.Id}",
                    """{"above": 50, "below": 50, "top": 3}"""
                )
            ),
        player => Ask(player, "clubs_details", null, "ClubsDetailsSuccess"),
        player =>
            Ask(
                player,
                "leaderboard_load",
                new { leaderboard_type = "club_activity_leaderboard", num_entries = 50 },
                "LeaderboardLoad"
            ),
        player => Succeed(ChatHistory(player)),
        Say,
    ];

    /// <summary>The server takes only so many matches in a short time, so a player looks around in between.</summary>
    static readonly Func<Client, Task>[] Mix = [.. EndOfAMatch, .. Lobby, .. Lobby, .. Lobby, .. Lobby];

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

    /// <summary>
    /// The using block ends the server before its folder is deleted.
    /// </summary>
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
        // One after another, because JoinClub writes to the shared dictionary.
        foreach (var player in players)
            await JoinClub(player);
        using var ending = new CancellationTokenSource();
        // ToList starts the listeners now. Left lazy, they would first run at WhenAll, after the
        // load is over and the token cancelled.
        var linesHeard = players.Select(player => ListenToChat(player, ending.Token)).ToList();
        // The same load as the measured run, with its result dropped.
        await PlayAll(players, WarmUpSeconds, Pace);

        var (rate, times) = await PlayAll(players, Seconds, Pace);
        // Without a pace no request waits for its turn. This rate is only reported; the goal is
        // judged by the paced run.
        var (mostRate, _) = await PlayAll(players, SecondsWithoutPause, TimeSpan.Zero);
        // Cancelling is the only way a listener returns its count, so it has to come before
        // waiting for them. A count of 0 means the chat was not delivered under load, and the
        // figure is refused.
        ending.Cancel();
        if ((await Task.WhenAll(linesHeard)).Contains(0))
            throw new InvalidOperationException("A player heard nothing in the chat.");
        var median = times.Median();
        return new(
            $"{rate:0} requests a second from {Players} players, median {median:0.00} ms, "
                + $"99 in 100 under {times.Percentile(.99):0.0} ms; {mostRate:0} a second when nobody pauses",
            $"{LeastRate} a second, median at most {LongestMedian} ms",
            rate >= LeastRate && median <= LongestMedian
        );
    }

    /// <returns>Requests a second, and how many milliseconds each of them took.</returns>
    public static async Task<(double Rate, List<double> Times)> PlayAll(Client[] players, int seconds, TimeSpan pace)
    {
        // The clock is read after the last player has finished, so requests that run past the set
        // seconds lengthen the time as well as the count.
        var clock = Stopwatch.StartNew();
        var times = (await Task.WhenAll(players.Select((player, seat) => Play(player, seat, seconds, pace))))
            .SelectMany(own => own)
            .ToList();
        return (times.Count / clock.Elapsed.TotalSeconds, times);
    }

    static async Task<List<double>> Play(Client player, int seat, int seconds, TimeSpan pace)
    {
        var clock = Stopwatch.StartNew();
        var times = new List<double>();
        // Due times follow a fixed schedule and not the previous answer, so a player who falls
        // behind sends at once until caught up. Seats are spread over one pace: with 45 ms, seat
        // 25 of 50 starts at 22.5 ms. The time limit is tested before the wait, so a last request
        // may end a little after it.
        for (var due = pace * seat / Players; clock.Elapsed.TotalSeconds < seconds; due += pace)
        {
            if (due - clock.Elapsed is { Ticks: > 0 } early)
                await Task.Delay(early);
            // Taken after the wait, so a time covers the request alone and not a late start.
            var sent = clock.Elapsed;
            // Each seat starts one step further along the 59 requests, so the players do not all
            // ask the same thing at once. Seat 0 begins with a match's end and seat 3 in the
            // lobby; seat 49 reaches index 0 after ten requests.
            await Mix[(seat + times.Count) % Mix.Length](player);
            times.Add((clock.Elapsed - sent).TotalMilliseconds);
        }
        return times;
    }

    /// <summary>
    /// The player must have joined before the details are asked for, since the channel name is
    /// built from the club's id in the first event of that answer.
    /// </summary>
    public static async Task JoinClub(Client player)
    {
        await player.Send("clubs_auto_join", new { number_of_recommendations = 1 });
        var events = await player.Events("clubs_details");
        chatChannels[player] = $"club{events[0]!["payload"]!["club"]!["id"]}";
    }

    static Task<HttpResponseMessage> ChatHistory(Client player) =>
        player.Get($"{Chat}?channel_name={chatChannels[player]}&message_limit=25");

    static Task Say(Client player)
    {
        var line = new
        {
            channel_name = chatChannels[player],
            type = "User",
            text = "Good evening, all.",
        };
        return Succeed(player.Post(Chat, JsonSerializer.Serialize(line)));
    }

    /// <returns>How many lines were heard.</returns>
    static async Task<int> ListenToChat(Client player, CancellationToken ending)
    {
        // The stream's address and its bearer token both come from the chat history's answer, so
        // that request is made first.
        var details = (await Client.Json(await ChatHistory(player)))["connection_details"]!;
        using var request = new HttpRequestMessage(HttpMethod.Get, (string)details["aws_iot_endpoint"]!);
        request.Headers.Authorization = new("Bearer", (string)details["aws_cognito_identity_pool_id"]!);
        // Returns once the headers are in; the body stays open for as long as the chat runs and
        // would otherwise be waited for.
        using var reply = await Web.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, ending);
        using var stream = new StreamReader(await reply.Content.ReadAsStreamAsync(ending));
        var heard = 0;
        try
        {
            // Blank lines are not counted. The loop ends by itself only when the server closes the
            // stream, which leads to the throw below; cancellation is the expected end and returns
            // the count.
            while (await stream.ReadLineAsync(ending) is { } line)
                heard += line == "" ? 0 : 1;
        }
        catch (OperationCanceledException)
        {
            return heard;
        }
        throw new InvalidOperationException("The server ended a player's chat.");
    }

    static async Task Succeed(Task<HttpResponseMessage> reply) => (await reply).EnsureSuccessStatusCode();

    // Tournament rounds may come before the answer, and commands after it.
    static async Task Ask(Client player, string name, object? payload, string answer)
    {
        var events = await player.Events(name, payload);
        if (!events.Any(one => (string?)one!["event"] == answer))
            throw new InvalidOperationException($"The server answered {name} with {events}, not {answer}.");
    }

    static async Task Upload(Client player, int rows)
    {
        var data = Enumerable
            .Range(0, rows)
            .Select(i => new
            {
                guid = Guid.NewGuid(),
                reference = $"key_{i}",
                value = $"{Random.Shared.Next()}",
            });
        // The mark has to change for the upload to count as accepted, so it is read beforehand.
        // The lobby's download request sends the current mark and expects to hear that the data is
        // up to date.
        var before = player.Mark;
        var answer = await player.Upload(new() { ["player_data"] = data });
        if (player.Mark == before)
            throw new InvalidOperationException($"The server answered an upload with {answer}.");
    }
}
