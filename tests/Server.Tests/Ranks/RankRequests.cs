/*
 * Builds the requests that the rank tests send and takes the wanted values out of the replies. A
 * board is described by a dictionary, which Score and Load copy and extend, so one description
 * serves for both and stays unchanged. Boards, tournaments and prizes go through the game's event
 * requests, while the league has HTTP paths of its own that name the player.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlex.Server.Tests;

/// <summary>What a game asks of boards, tournaments and the league.</summary>
public static class RankRequests
{
    /// <summary>
    /// Join and Tournament both use this pair, so a score goes to the tournament that was joined.
    /// </summary>
    public const string Nightly = "daily_tournament";
    public const string Bucket = "daily_tournament_2";

    /// <summary>
    /// Each read builds a new dictionary, so a caller may change what it gets.
    /// </summary>
    public static Dictionary<string, object?> AllTime => new() { ["leaderboard_type"] = "all_time" };

    /// <summary>
    /// Group 1 is where the first people to join are seated. A tournament that is over is loaded
    /// with active set to false.
    /// </summary>
    public static Dictionary<string, object?> Tournament(int group = 1, bool active = true) =>
        new()
        {
            ["leaderboard_type"] = "tournament_highest_score_leaderboard",
            ["tournament_reference"] = Nightly,
            ["tournament_bucket_reference"] = Bucket,
            ["tournament_bucket_number"] = group,
            ["active"] = active,
        };

    public static Dictionary<string, object?> Stage(string stage) =>
        new() { ["leaderboard_type"] = "stage_cumulative_earned", ["stage_reference"] = stage };

    /// <summary>
    /// The iteration is the number of the day that holds now, so callers pass the world's clock and
    /// not the real time.
    /// </summary>
    public static async Task<int> Join(this Client player, DateTime now)
    {
        var entry = new
        {
            tournament_reference = Nightly,
            tournament_iteration = Period.Day(now).Number,
            tournament_bucket_reference = Bucket,
        };
        var reply = await player.Post(
            "/api/client_event/tournaments_bucket_number",
            JsonSerializer.Serialize(new { payload = entry })
        );
        return (int)(await Client.Json(reply))[0]!["payload"]!["tournament_bucket_number"]!;
    }

    public static Task<(string? Name, JsonNode Payload)> Score(
        this Client player,
        Dictionary<string, object?> board,
        long score
    ) =>
        player.Send(
            "leaderboard_adjust_scores",
            new { leaderboard_types = new[] { new Dictionary<string, object?>(board) { ["score"] = score } } }
        );

    public static async Task<JsonNode> Load(this Client player, Dictionary<string, object?> board, int rows = 200) =>
        (
            await player.Send("leaderboard_load", new Dictionary<string, object?>(board) { ["num_entries"] = rows })
        ).Payload;

    /// <summary>
    /// Holds only the rows that were loaded. ToDictionary throws if an entry is listed twice.
    /// </summary>
    public static Dictionary<long, long> Scores(this JsonNode board) =>
        board["top_entries"]!.AsArray().ToDictionary(row => (long)row!["entry_id"]!, row => (long)row!["score"]!);

    /// <summary>
    /// Prizes arrive as commands, so this returns whatever commands are waiting for the player.
    /// </summary>
    public static async Task<JsonArray> Prizes(this Client player) =>
        (await player.Send("get_commands")).Payload.AsArray();

    /// <summary>
    /// Returns the bare response, so a test can check the status of a refusal.
    /// </summary>
    public static Task<HttpResponseMessage> AddPoints(
        this Client player,
        long points,
        string? requestId = null,
        int level = 1
    ) =>
        player.Post(
            $"/platform/league/api/entities/{player.Id}",
            $$"""{"point": {{points}}, "entityData": "{\"level\": {{level}}}"}""",
            requestId
        );

    public static async Task<JsonNode> Season(this Client player, bool previous = false) =>
        await Client.Json(
            await player.Get($"/platform/league/api/leagues/weekly/entities/{player.Id}?previous={previous}")
        );
}
