/*
 * Loads a server with one guest's requests on 60 connections and measures how long four other
 * players wait meanwhile. Measure signs the others in and warms them up, then starts one Ask loop
 * for each connection while ServerLoad.PlayAll times the others. Each loop goes round the shared
 * list of wishes until it is cancelled. The server's memory is read once the loops have ended but
 * before the server is disposed, and its folder is deleted last.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Brindlex.Server.Tests;

namespace Brindlex.Bench;

/// <summary>One guest sends the most that the server takes, and more, over many connections. How long do the others wait?</summary>
sealed class GreedyGuest : IBenchArea
{
    const int Connections = 60,
        Others = 4,
        WarmUpSeconds = 3,
        Seconds = 15,
        LongestWait = 250,
        MostMemory = 300;

    const string Form = "/platform/aid/api/opencase";

    /// <summary>Large and small rows, up to the limits of an upload and past them, and lists of people and packs.</summary>
    static readonly string LargeRows = UploadOf(60, 15_000),
        ManyRows = UploadOf(3900, 100),
        TooManyRows = UploadOf(9000, 50),
        TooLarge = UploadOf(200, 15_000),
        LastRowIsBad = UploadOf(3900, 100).Replace("\"key3899\"", "{}"),
        People = Numbers(7000),
        Packs = Names("categories.json", "stage_packs.json"),
        Text = new('x', 60_000);

    /// <summary>
    /// Built from the bodies above, which must stay above because static initialisers run in the
    /// order of the text. The first 17 get the client_event path and a payload wrapper; the last
    /// five are sent as written.
    /// </summary>
    static readonly (string Path, string Body)[] Wishes =
    [
        .. new[]
        {
            ("upload_remote_data", LargeRows),
            ("download_remote_data", """{"last_sync": "0"}"""),
            ("upload_remote_data", """{"last_sync": "0"}"""),
            ("upload_remote_data", ManyRows),
            ("download_remote_data", """{"last_sync": "0"}"""),
            ("upload_remote_data", TooManyRows),
            ("upload_remote_data", TooLarge),
            ("upload_remote_data", LastRowIsBad),
            ("leaderboard_load", """{"leaderboard_type": "all_time", "num_entries": 200}"""),
            (
                "leaderboard_load_facebook",
                $$"""{"leaderboard_type": "all_time", "num_entries": 200, "facebook_ids": {{People}}}"""
            ),
            ("clubs_recommendations", """{"number_of_recommendations": 50}"""),
            ("clubs_search", """{"query": "", "number_of_results": 50}"""),
            ("clubs_reject_join_requests", $$"""{"user_ids": {{People}}}"""),
            ("challenges_friend_activity", $$"""{"facebook_ids": {{People}}, "random_opponents_count": 64}"""),
            ("challenges_fetch_ghosts", $$"""{"scores": {{People}}}"""),
            ("player_profile", """{"user_id": 900000001}"""),
            ("packs", $$"""{"required_pack_references": {{Packs}}}"""),
        }.Select(wish => ("/api/client_event/" + wish.Item1, $$"""{"payload": {{wish.Item2}}}""")),
        ("/api/create_account", """{"CredentialType": "unique_identifier", "CredentialIdentifier": "greedy"}"""),
        ("/green_room/sign_in", """{"pass": "one two three four"}"""),
        ("/green_room/join", """{"name": "Greedy", "portrait": "woman"}"""),
        (Form, $$"""{"text": "{{Text}}"}"""),
        ("/collector", $$"""{"events": [{{string.Join(',', Enumerable.Repeat("{}", 60_000))}}]}"""),
    ];

    /// <summary>
    /// The table takes a plain function, so this blocks until the run ends; a failure comes out
    /// wrapped in an AggregateException.
    /// </summary>
    public void Register(Dictionary<string, Func<Figure>> figures) =>
        figures["greedy-guest"] = () => Task.Run(Measure).Result;

    static async Task<Figure> Measure()
    {
        var folder = Directory.CreateTempSubdirectory("brindlex-server-").FullName;
        List<double> waits;
        long memory;
        using (var server = new ServerProcess(folder))
        {
            var others = await Task.WhenAll(Enumerable.Range(0, Others).Select(_ => Client.SignIn(server.Url)));
            foreach (var other in others)
                await ServerLoad.JoinClub(other);
            await ServerLoad.PlayAll(others, WarmUpSeconds, ServerLoad.Pace);

            // One guest, but signed in anew on each connection.
            var guests = new Client[Connections];
            for (var i = 0; i < Connections; i++)
                guests[i] = await Client.SignIn(server.Url, "greedy");
            using var enough = new CancellationTokenSource();
            // ToList starts the loops here. Select alone is lazy, and the guest would not ask
            // until Task.WhenAll, after the others had been timed.
            var greed = guests.Select((guest, number) => Ask(guest, number, enough.Token)).ToList();
            (_, waits) = await ServerLoad.PlayAll(others, Seconds, ServerLoad.Pace);
            // This ends no request under way: a loop looks at the token only between requests, so
            // Task.WhenAll still waits for the last answers.
            enough.Cancel();
            var answers = (await Task.WhenAll(greed)).Sum();
            Console.WriteLine($"  the guest had {answers} answers");
            memory = server.MostMemory;
        }
        Directory.Delete(folder, recursive: true);
        return new(
            $"the others wait {waits.Max():0} ms at most, {waits.Median():0.0} ms usually; the server takes {memory} MB at most",
            $"{LongestWait} ms, {MostMemory} MB",
            waits.Max() <= LongestWait && memory <= MostMemory
        );
    }

    static async Task<int> Ask(Client guest, int number, CancellationToken enough)
    {
        // Starting at its own number spreads the connections over the 22 wishes: 0, 22 and 44
        // begin with the first one. A loop that began at 5 and stops at 12 returns 7, refused
        // requests included.
        for (var wish = number; ; wish++)
        {
            if (enough.IsCancellationRequested)
                return wish - number;
            var (path, body) = Wishes[wish % Wishes.Length];
            try
            {
                using var answer = await guest.Post(path, body);
            }
            // What is refused unread may break its connection.
            catch (HttpRequestException) { }
        }
    }

    /// <summary>
    /// Rows are named from key0 up, and LastRowIsBad relies on that: of 3900 rows the last is
    /// key3899, whose reference it turns into an object. The values alone come to 60 x 15,000 =
    /// 900,000 characters in LargeRows and 3,000,000 in TooLarge.
    /// </summary>
    static string UploadOf(int rows, int size) =>
        JsonSerializer.Serialize(
            new
            {
                force = true,
                player_data = Enumerable
                    .Range(0, rows)
                    .Select(row => new { reference = $"key{row}", value = new string('x', size) }),
            }
        );

    /// <summary>
    /// Gathers the packs' references from the files into one JSON array. It runs in a static
    /// initialiser, so a missing file shows up as a TypeInitializationException.
    /// </summary>
    static string Names(params string[] files) =>
        JsonSerializer.Serialize(
            files
                .SelectMany(file =>
                    JsonNode
                        .Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "content", "data", file)))!
                        .AsArray()
                )
                .Select(pack => (string?)pack!["reference"])
        );

    /// <summary>
    /// Makes consecutive numbers as JSON text, which goes into the bodies unquoted: a count of 3
    /// gives [100000,100001,100002].
    /// </summary>
    static string Numbers(int count) => $"[{string.Join(',', Enumerable.Range(100_000, count))}]";
}
