/*
 * Decides whether a board's scores count as cash or as event points.
 */
namespace Brindlex.Data;

public static class LeaderboardScoreHelper
{
    public enum ScoreType
    {
        Cash,
        EventPoints,
    }

    /// <summary>
    /// The "or" belongs to the type pattern, so a league board too needs an event stage to give
    /// EventPoints.
    /// </summary>
    public static ScoreType ScoreTypeForLeaderboard(string? leaderboardType, string? stageReference) =>
        StageStore.Get(stageReference) is { IsEventStage: true, IsTurboZStage: false }
        && leaderboardType is LeaderboardType.STAGE_CUMULATIVE_EARNED or LeaderboardType.LEAGUE_LEADERBOARD
            ? ScoreType.EventPoints
            : ScoreType.Cash;
}
