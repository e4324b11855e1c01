/*
 * Places the player in a bucket of the daily tournament, supplies the parameters for reporting
 * winnings to it, and decides what a leaderboard view does next. Reporting goes through
 * GetGlobalRewardingParams, which creates the participation if there is none and then reads it
 * back.
 */
namespace Brindlex.Data;

/// <summary>
/// The daily leaderboard: a tournament whose buckets go by level, so that the server need not assign them.
/// </summary>
public static class LeaderboardHelper
{
    public const string DAILY_LEADERBOARD_TOURNAMENT_REFERENCE = "daily_leaderboard_tournament";

    static Tournament? Daily => TournamentStore.Get(DAILY_LEADERBOARD_TOURNAMENT_REFERENCE);
    /// <summary>
    /// Null while the tournament is missing or inactive, even if the player took part in an earlier
    /// iteration.
    /// </summary>
    static PlayerTournamentParticipation? Participation =>
        Daily is { Active: true } daily ? PlayerTournamentParticipationStore.Get(daily) : null;

    /// <summary>Before the player has scored today, a stand-in participation shows the lowest bucket. Null without the tournament.</summary>
    public static LeaderboardStoreHelper? GetDailyLeaderboardStoreHelper()
    {
        if (Daily is not { } daily)
            return null;
        var participation =
            Participation
            ?? new PlayerTournamentParticipation(daily.Reference, BucketFor(1), 1, "", daily.PreviousIteration);
        return LeaderboardStoreHelper.TournamentHelper(LeaderboardType.DAILY_CUMULATIVE_EARNED, participation, true);
    }

    /// <summary>
    /// Does nothing once a participation exists, so a player who levels up afterwards stays in the
    /// same bucket.
    /// </summary>
    public static void BucketUserForDailyLeaderboard(int userLevel)
    {
        if (Daily is { Active: true } daily && Participation == null)
            PlayerTournamentParticipationStore.Create(daily.Reference, BucketFor(userLevel), daily.Iteration, 1, "");
    }

    /// <summary>
    /// Null when the daily tournament is missing or inactive; AdjustScores drops such nulls from
    /// its list.
    /// </summary>
    public static DailyLeaderboardAdjustScoreParams? GetGlobalRewardingParams(int userLevel, long softCurrencyWinnings)
    {
        BucketUserForDailyLeaderboard(userLevel);
        return Participation is { } own
            ? new DailyLeaderboardAdjustScoreParams(
                own.TournamentReference,
                own.TournamentBucketReference,
                softCurrencyWinnings,
                own.TournamentBucketNumber
            )
            : null;
    }

    public static LeaderboardAction GetAction(
        FullBoard? board,
        bool isOnline,
        bool entriesPopulated,
        bool leaderboardLoading
    )
    {
        // A board at hand comes first, so it is shown even when the device is offline.
        if (board != null)
            return entriesPopulated ? LeaderboardAction.Done : LeaderboardAction.PopulateEntries;
        if (!isOnline)
            return LeaderboardAction.Offline;
        // No board, online and nothing under way means that the load has ended without a result.
        if (!leaderboardLoading)
            return LeaderboardAction.FailedToLoad;
        // During a load, rows that are already filled stay as they are; an empty view waits.
        return entriesPopulated ? LeaderboardAction.Done : LeaderboardAction.Wait;
    }

    /// <summary>
    /// The score looked up here is a player level. An empty reference means that no bucket was
    /// found.
    /// </summary>
    static string BucketFor(int score) =>
        TournamentStore.GetBucket(DAILY_LEADERBOARD_TOURNAMENT_REFERENCE, score)?.Reference ?? "";
}
