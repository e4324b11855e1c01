/*
 * Carries the state of one bonus game and what it pays. Unlocked is worked out from the points,
 * while Complete is a flag from the server, so a game can be unlocked and not yet complete.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>A bonus game of the club, which its members' activity points unlock.</summary>
public sealed class ClubBonusGameProgress
{
    [JsonPropertyName("id")]
    public int Id { get; init; }

    [JsonPropertyName("club_bonus_game_reference")]
    public string? ClubBonusGameReference { get; init; }

    [JsonPropertyName("progress")]
    public long Progress { get; init; }

    [JsonPropertyName("progress_requirement")]
    public long ProgressRequirement { get; init; }

    [JsonPropertyName("reward_reference")]
    public string? RewardReference { get; init; }

    [JsonPropertyName("club_cash_reward")]
    public int ClubCashReward { get; init; }

    /// <summary>The club has finished the game.</summary>
    [JsonPropertyName("complete")]
    public bool Complete { get; init; }

    [JsonIgnore]
    public bool Unlocked => Progress >= ProgressRequirement;

    /// <summary>
    /// With 90 of 100 points, 10 more answer true; Progress itself stays as it is.
    /// </summary>
    public bool CompletedByProgress(long amount) => !Complete && Progress + amount >= ProgressRequirement;
}
