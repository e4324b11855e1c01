/*
 * Holds the strings that identify leaderboard kinds in keys and reward lookups, and groups some of
 * them into lists. The groups overlap: the daily board is both temporary and global, and both
 * specific types are also temporary. Club and league boards are in none of them.
 */
namespace Brindlex.Data;

/// <summary>The kinds of leaderboard, as the server names them.</summary>
public static class LeaderboardType
{
    public const string STAGE_HIGHEST_SCORE = "stage_highest_score";
    public const string STAGE_CUMULATIVE_EARNED = "stage_cumulative_earned";
    public const string DAILY_CUMULATIVE_EARNED = "daily_cumulative_earned";
    public const string TOURNAMENT_HIGHEST_SCORE = "tournament_highest_score_leaderboard";
    public const string CLUB_GOAL_LEADERBOARD = "club_goal_leaderboard";
    public const string CLUB_BONUS_GAME_LEADERBOARD = "club_bonus_game_leaderboard";
    public const string CLUB_ACTIVITY_LEADERBOARD = "club_activity_leaderboard";
    public const string LEAGUE_LEADERBOARD = "league_leaderboard";
    public const string ALL_TIME = "all_time";
    public const string ALL_TIME_FACEBOOK = "all_time_facebook";
    /// <summary>
    /// Appended to ALL_TIME it gives ALL_TIME_FACEBOOK, so the two must keep matching.
    /// </summary>
    public const string FACEBOOK_SUFFIX = "_facebook";

    /// <summary>
    /// Builds a new list on each call, so a caller may change its copy.
    /// </summary>
    public static List<string> AllTemporaryTypes() =>
        [STAGE_HIGHEST_SCORE, STAGE_CUMULATIVE_EARNED, TOURNAMENT_HIGHEST_SCORE, DAILY_CUMULATIVE_EARNED];

    public static List<string> AllGlobalTypes() => [DAILY_CUMULATIVE_EARNED, ALL_TIME, ALL_TIME_FACEBOOK];

    public static List<string> AllSpecificTypes() => [STAGE_CUMULATIVE_EARNED, TOURNAMENT_HIGHEST_SCORE];
}
