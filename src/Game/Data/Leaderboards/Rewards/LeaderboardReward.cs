/*
 * Carries one finished leaderboard result as JSON, with the dates nullable because a result may
 * come without them.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>How the player finished on a leaderboard that has ended.</summary>
public sealed class LeaderboardReward
{
    [JsonPropertyName("leaderboard_id")]
    public int LeaderboardId { get; set; }

    [JsonPropertyName("leaderboard_type")]
    public string LeaderboardType { get; set; } = "";

    [JsonPropertyName("stage_reference")]
    public string? StageReference { get; set; }

    [JsonPropertyName("reward_tier_reference")]
    public string? RewardTierReference { get; set; }

    [JsonPropertyName("final_rank")]
    public int FinalRank { get; set; }

    [JsonPropertyName("start_date")]
    public DateTime? StartDate { get; set; }

    [JsonPropertyName("end_date")]
    public DateTime? EndDate { get; set; }

    /// <summary>
    /// Lets the JSON reader create the object and then fill the properties.
    /// </summary>
    public LeaderboardReward() { }

    /// <summary>
    /// Builds a result locally; RewardTierReference stays null.
    /// </summary>
    public LeaderboardReward(int leaderboardId, string leaderboardType, string? stageReference, int finalRank)
    {
        LeaderboardId = leaderboardId;
        LeaderboardType = leaderboardType;
        StageReference = stageReference;
        FinalRank = finalRank;
        // The clock is read once, so both dates are the same instant.
        StartDate = EndDate = SystemTime.Now;
    }
}
