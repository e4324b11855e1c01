namespace Brindlex.Data;

/// <summary>What one row of a leaderboard shows.</summary>
public sealed record LeaderboardEntryProData(
    string LeaderboardType,
    string? StageReference,
    bool Enabled,
    bool HideLevel,
    bool HideReward
)
{
    /// <summary>−1 for a player who is not on the board.</summary>
    public int Rank { get; init; }

    /// <summary>Places gained since the player last looked.</summary>
    public int RankChange { get; init; }
    public int UserId { get; init; }
    public string? FacebookId { get; init; }
    public string? UserName { get; init; }
    public int UserLevel { get; init; }
    public long Score { get; init; }
    public StageLeaderboardReward? Reward { get; init; }
    public PlayerDecoration? EquippedDecorations { get; init; }
    public string? ClubName { get; init; }
    public string? ClubIconReference { get; init; }
}
