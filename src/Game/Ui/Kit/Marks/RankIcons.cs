namespace Brindlex.Ui;

public static class RankIcons
{
    extension(Tollver)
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
    }
}
