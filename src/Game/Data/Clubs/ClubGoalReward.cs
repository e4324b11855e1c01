/*
 * Carries the data of a reward from a club goal: the club's id, name and icon, the goal's
 * reference, iteration and progress entry, and the reference of the reward itself.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

public sealed class ClubGoalReward
{
    [JsonPropertyName("club_id")]
    public int ClubId { get; set; }

    [JsonPropertyName("iteration")]
    public int Iteration { get; set; }

    [JsonPropertyName("club_goal_reference")]
    public string? ClubGoalReference { get; set; }

    [JsonPropertyName("club_goal_progress_id")]
    public int ClubGoalProgressId { get; set; }

    [JsonPropertyName("reward_reference")]
    public string? RewardReference { get; set; }

    [JsonPropertyName("club_name")]
    public string? ClubName { get; set; }

    [JsonPropertyName("club_icon")]
    public string? ClubIcon { get; set; }
}
