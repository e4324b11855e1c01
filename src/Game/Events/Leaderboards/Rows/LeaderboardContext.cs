namespace Brindlex.Events;

/// <param name="StageReference">The board's stage, tournament or group, which decides on the score's icon.</param>
public readonly record struct LeaderboardContext(string LeaderboardType, string? StageReference)
{
    public LeaderboardContext(Leaderboard board)
        : this(board.LeaderboardType, board.Reference) { }

    public string? ScoreIcon =>
        LeaderboardScoreHelper.ScoreTypeForLeaderboard(LeaderboardType, StageReference)
        == LeaderboardScoreHelper.ScoreType.EventPoints
            ? StageStore.Get(StageReference)?.ThemedStageIcon()
            : ItemIcons.For(Item.SOFT_CURRENCY);
}
