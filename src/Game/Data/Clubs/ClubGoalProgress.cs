/*
 * Holds the state of one club goal and adds progress to it. The goal is complete once progress
 * reaches the requirement, and AddProgress caps it there.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>One running goal of a club, to which all its members' matches count.</summary>
public sealed class ClubGoalProgress
{
    [JsonPropertyName("id")]
    public int Id { get; init; }

    /// <summary>The reference of a <see cref="ClubProgressType"/>.</summary>
    [JsonPropertyName("club_goal_reference")]
    public string? ClubGoalReference { get; init; }

    [JsonPropertyName("iteration")]
    public int Iteration { get; init; }

    [JsonPropertyName("end_time")]
    public DateTime EndTime { get; init; }

    [JsonPropertyName("progress_requirement")]
    public long ProgressRequirement { get; init; }

    [JsonPropertyName("reward_reference")]
    public string? RewardReference { get; init; }

    [JsonPropertyName("club_xp_reward")]
    public long ClubXpReward { get; init; }

    [JsonPropertyName("progress")]
    public long Progress { get; set; }

    [JsonIgnore]
    public bool Complete => Progress >= ProgressRequirement;

    /// <summary>
    /// Ask this before AddProgress: with 80 of 100, 20 answers true, but once they are added the
    /// goal is complete and the answer is false.
    /// </summary>
    public bool CompletedByProgress(long amount) => !Complete && Progress + amount >= ProgressRequirement;

    public void AddProgress(long amount)
    {
        // Zero and negative amounts are ignored; 95 plus 10 with a requirement of 100 becomes 100.
        if (amount > 0)
            Progress = Math.Min(ProgressRequirement, Progress + amount);
    }
}
