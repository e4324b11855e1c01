/*
 * Reports leaderboards, tournaments and the league: the visits and clicks, the assignment to a
 * tournament bucket, the result of a season and its rewards. Views and clicks go through SendUi,
 * the bucket assignment through Send, and league rewards are credits. Tournament methods take the
 * tournament itself and derive its logging reference, so callers need not know how it is formed.
 * League rewards name their season by its end date, which LeagueSeasonName turns into the source.
 */
namespace Brindlex.GameAnalytics;

// Leaderboards, the league and tournaments.
public static partial class BrindlexLogger
{
    /// <summary>
    /// A player without an entry on the board is sent with rank 0 and score 0.
    /// </summary>
    public static void VisitedLeaderboard(string type, LeaderboardEntry? playerEntry, int entriesShown, string? name) =>
        SendUi(
            "leaderboard_screen_enter",
            ("rank", playerEntry?.Rank ?? 0),
            ("player_score", playerEntry?.Score ?? 0),
            ("type", type),
            ("amount", entriesShown),
            ("name", name)
        );

    public static void TournamentRoomEnter(Tournament tournament) =>
        Safely(() => SendUi("event_room_enter", ("source_sink", tournament.LoggingReference())));

    public static void TournamentRewardsButtonClick(Tournament tournament, string leaderboardType) =>
        Safely(() =>
            SendUi(
                "event_room_leaderboard_button_click",
                ("source_sink", tournament.LoggingReference()),
                ("leaderboard_type", leaderboardType)
            )
        );

    /// <summary>
    /// Shares the event of EventRoomPlayButtonClick, so tournament rooms and other event rooms are
    /// counted together.
    /// </summary>
    public static void TournamentPlayButtonClick(Tournament tournament) =>
        Safely(() => EventRoomPlayButtonClick(tournament.LoggingReference()));

    public static void TournamentBucketAssign(
        Tournament tournament,
        PlayerTournamentParticipation? participation,
        float averageScore
    )
    {
        // Without a participation there is no bucket to report. Checking first lets the delegate
        // read it without further null tests.
        if (participation == null)
            return;
        // The tier is the number after the last underscore of the bucket reference: "group_a_3"
        // gives 3. A reference without an underscore is tried as a whole, and text that is not a
        // number gives 0.
        Safely(() =>
            Send(
                "event_tournament",
                "tournament_bucket_assign",
                ("name", tournament.LoggingReference()),
                ("player_average_score", averageScore),
                ("tier", int.TryParse(participation.TournamentBucketReference.Split('_')[^1], out var tier) ? tier : 0),
                ("rank", participation.TournamentBucketNumber)
            )
        );
    }

    /// <summary>
    /// A higher tier number is the better one: 2 to 3 is a promotion, 3 to 2 a demotion, and equal
    /// tiers are "no_change". "tier" holds the tier before the change. Bucket and season are sent
    /// as text.
    /// </summary>
    public static void LeagueSeasonResultModalShown(
        int bucketId,
        int rank,
        long score,
        int previousTier,
        int newTier,
        long season
    ) =>
        SendUi(
            "league_postseason_modal_appear",
            ("placement", $"{bucketId}"),
            ("type", $"{season}"),
            ("tier", previousTier),
            ("rank", rank),
            ("quantity", score),
            (
                "status",
                newTier > previousTier ? "promotion"
                : newTier < previousTier ? "demotion"
                : "no_change"
            )
        );

    public static void LeagueRewardsReceive(
        Reward? tierReward,
        Reward? rankReward,
        int rank,
        int tier,
        int bucketId,
        DateTime seasonEnd
    )
    {
        // The two rewards are independent, so a player may get both, one or neither. They differ
        // in event name but share rank, tier, bucket and source.
        Log("league_reward_receive", tierReward);
        Log("league_rank_reward_receive", rankReward);

        void Log(string type, Reward? reward)
        {
            if (reward == null)
                return;
            Credit(
                    type,
                    reward.RewardReference,
                    reward.Quantity,
                    LeagueSeasonName(seasonEnd),
                    ("rank", rank),
                    ("tier", tier),
                    ("placement", $"{bucketId}")
                )
                .Dispatch();
        }
    }

    /// <summary>
    /// Both rewards of a season must get the same source, so the text depends on nothing but the
    /// end date.
    /// </summary>
    static string LeagueSeasonName(DateTime seasonEnd) =>
        "league_season_ending_" + Tollver.StringFromDate(seasonEnd, Tollver.DATEONLY_FORMAT);
}
