using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>What a season paid, for the rank and for the move between tiers.</summary>
public sealed record LeagueRewards(
    [property: JsonPropertyName("rank_reward")] Reward? RankReward,
    [property: JsonPropertyName("tier_reward")] Reward? TierReward
);
