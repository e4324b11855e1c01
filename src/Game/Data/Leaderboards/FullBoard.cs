using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>One loaded leaderboard.</summary>
public sealed class FullBoard
{
    [JsonPropertyName("leaderboard")]
    public Leaderboard Leaderboard { get; init; } = new();

    [JsonPropertyName("top_entries")]
    [JsonConverter(typeof(ReadableRows<LeaderboardEntry>))]
    public List<LeaderboardEntry> TopEntries { get; init; } = [];

    /// <summary>The player's own entry.</summary>
    [JsonPropertyName("individual_entry")]
    public LeaderboardEntry? IndividualEntry { get; init; }

    /// <summary>The reward tier that the player's rank falls into.</summary>
    [JsonPropertyName("player_tier")]
    public RewardTier? PlayerTier { get; init; }
}
