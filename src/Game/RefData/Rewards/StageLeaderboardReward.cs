using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>What a band of ranks earns on a leaderboard.</summary>
public sealed class StageLeaderboardReward : ReferenceRecord
{
    public string LeaderboardType { get; init; } = "";

    /// <summary>Null for a board that belongs to no stage.</summary>
    public string? StageReference { get; init; }

    [JsonPropertyName("reward_tier")]
    public string RewardTierReference { get; init; } = "";
    public string RewardType { get; init; } = "";
    public string RewardReference { get; init; } = "";
    public int RewardQuantity { get; init; }

    public RewardTier? RewardTier => RewardTierStore.Get(RewardTierReference);
}
