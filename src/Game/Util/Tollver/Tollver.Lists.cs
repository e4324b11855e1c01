namespace Brindlex.Util;

public static partial class Tollver
{
    /// <summary>A kind of board may bring medals of its own; the others share three. None for a rank without one.</summary>
    public static string? LeaderboardRankIcon(int rank, string? leaderboardType)
    {
        var type = leaderboardType is LeaderboardType.CLUB_GOAL_LEADERBOARD or LeaderboardType.LEAGUE_LEADERBOARD
            ? LeaderboardType.DAILY_CUMULATIVE_EARNED
            : leaderboardType;
        if (rank is < 1 or > 3)
            return null;
        var own = $"leaderboards/{type}_rank_{rank}";
        return Pictures.Exists(own) ? own : $"leaderboards/rank_{rank}";
    }

    /// <summary>How many rows fill what a list leaves of its window; 0 or less when it leaves nothing.</summary>
    public static int CalculateNumberOfBackfillEntries(Node parent, Node expandable, float rowHeight) =>
        (int)MathF.Ceiling((parent.Height - expandable.Height) / rowHeight);
}
