/*
 * Carries a board's team_scores from JSON; null when absent.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class LeaderboardTypeSpecificInfo
{
    [JsonPropertyName("team_scores")]
    public int[]? TugOfWarTeamScores { get; set; }
}
