using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>How the last match moved the player on each board.</summary>
public sealed record RankChanges([property: JsonPropertyName("rank_changes")] LeaderboardRankChange[]? Changes);
