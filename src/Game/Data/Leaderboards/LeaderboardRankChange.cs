/*
 * Pairs the rows around the player before a score change with those after it, once for the whole
 * board and once among friends. LeaderboardStore gathers these objects in LastRankChanges, either
 * from a server reply or one at a time through AddRankChanges.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The player's neighbours on one board before and after a change of score.</summary>
public sealed class LeaderboardRankChange
{
    [JsonPropertyName("leaderboard")]
    public Leaderboard Leaderboard { get; set; } = new();

    [JsonPropertyName("surrounding_before")]
    public LeaderboardEntry[]? SurroundingBefore { get; set; }

    [JsonPropertyName("surrounding_after")]
    public LeaderboardEntry[]? SurroundingAfter { get; set; }

    [JsonPropertyName("surrounding_before_facebook")]
    public LeaderboardEntry[]? SurroundingBeforeFacebook { get; set; }

    [JsonPropertyName("surrounding_after_facebook")]
    public LeaderboardEntry[]? SurroundingAfterFacebook { get; set; }

    public LeaderboardRankChange() { }

    /// <summary>
    /// Leaves both friends' arrays null, so readers must allow for that.
    /// </summary>
    public LeaderboardRankChange(Leaderboard leaderboard, LeaderboardEntry[]? before, LeaderboardEntry[]? after)
    {
        Leaderboard = leaderboard;
        SurroundingBefore = before;
        SurroundingAfter = after;
    }
}
