using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>What the server holds of a club's bonus board; the board itself is rebuilt from the id.</summary>
public sealed class ClubBonusGameDetails
{
    [JsonPropertyName("id")]
    public int Id { get; set; }

    [JsonPropertyName("club_bonus_game_reference")]
    public string? ClubBonusGameReference { get; init; }

    [JsonPropertyName("progress")]
    public int Progress { get; init; }

    [JsonPropertyName("progress_requirement")]
    public int ProgressRequirement { get; init; }

    /// <summary>How many clues the club must take.</summary>
    [JsonPropertyName("completion_requirement")]
    public int CompletionRequirement { get; init; }

    [JsonPropertyName("reward_reference")]
    public string? RewardReference { get; init; }

    [JsonPropertyName("club_cash_reward")]
    public int ClubCashReward { get; init; }

    [JsonPropertyName("complete")]
    public bool Complete { get; init; }

    [JsonPropertyName("participation")]
    public ClubBonusGameParticipation? Participation { get; set; }

    /// <summary>Those already taken.</summary>
    [JsonPropertyName("clues")]
    public List<ClubBonusGameClue>? Clues { get; set; }
}
