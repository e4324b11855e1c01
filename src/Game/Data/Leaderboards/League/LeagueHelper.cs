/*
 * Holds the player's league state and answers questions about tiers, badges and rewards from it,
 * from settings and from the reward stores. The state belongs to the player's lifetime and is
 * filled by the loading half of this class; until then the tier index and rank read as 0. Only the
 * end of the season last seen is kept as user data, and the rollover check relies on it.
 * End-of-season rewards join a prize for the rank with one for moving between tiers or staying.
 */
using System.Globalization;

namespace Brindlex.Data;

/// <summary>The player's league: seasons in which the soft currency won counts as points, and ends in promotion, demotion or a stay.</summary>
public static partial class LeagueHelper
{
    /// <summary>
    /// Tier indexes run from 0 to 13.
    /// </summary>
    public const int TIER_COUNT = 14;

    static readonly DateTimeUserData seasonEnd = new("league.cur_season_end_time", null);

    sealed class State
    {
        public LeagueInfo? CurrentLeagueInfo { get; set; }
        public bool FetchingCurrent { get; set; }
        public bool FetchingPrevious { get; set; }
    }

    /// <summary>
    /// Looked up on each use, so the state is that of the current player lifetime.
    /// </summary>
    static State Held => Lifetime.Player.Of<State>();

    public static bool IsLoaded => Held.CurrentLeagueInfo != null;
    /// <summary>
    /// Covers the current season only; a fetch of the previous one does not show here.
    /// </summary>
    public static bool IsLoading => Held.FetchingCurrent;
    public static int LevelRequirement => SettingStore.GetInt("league.level_requirement");
    public static string LeagueId => SettingStore.GetString("league.id");
    public static int MinScoreEligibleForReward => SettingStore.GetInt("league.min_eligible_score");
    public static TimeSpan TimeRemaining => Tollver.TimeUntil(CurSeasonEndTime);

    /// <summary>The end of the season that the player last saw begin.</summary>
    public static DateTime CurSeasonEndTime
    {
        // A missing date reads as default, which the rollover check takes as a first sight of the
        // league.
        get => StoredDate.Read(seasonEnd.GetAsString()) ?? default;
        set => seasonEnd.Set(value);
    }

    /// <summary>
    /// Both the level and the feature switch must allow it; a level equal to the requirement is
    /// enough.
    /// </summary>
    public static bool IsUnlocked(int userLevel) => userLevel >= LevelRequirement && Feature.Enabled(Feature.League);

    public static bool IsLoadedAndUnlocked(int userLevel) => IsLoaded && IsUnlocked(userLevel);

    public static bool IsEligibleForReward(long score) => score >= MinScoreEligibleForReward;

    public static bool IsFirstTier(int index) => index == 0;

    public static bool IsLastTier(int index) => index == TIER_COUNT - 1;

    public static LeagueManager.LeagueTier? GetPlayerTier() => Held.CurrentLeagueInfo?.League.Tier;

    public static List<LeagueManager.LeagueTier>? GetTiers() => Held.CurrentLeagueInfo?.League.League.Tiers;

    /// <summary>
    /// 0 also stands for nothing loaded, so check IsLoaded where the first tier must be told apart.
    /// </summary>
    public static int GetPlayerTierIndex() => GetPlayerTier()?.Index ?? 0;

    /// <summary>
    /// Ranks that count start at 1, so 0 means no rank or nothing loaded.
    /// </summary>
    public static int GetPlayerRank() => (int)(Held.CurrentLeagueInfo?.League.LatestRank ?? 0);

    public static string GetTierName(int tier) => TranslationStore.GetTranslation($"league.tier_{tier}");

    public static string GetPlayerTierName() => GetTierName(GetPlayerTierIndex());

    /// <summary>The tier that a badge names. An unknown one counts as the first.</summary>
    public static int TierOf(string? badge) =>
        int.TryParse(badge, CultureInfo.InvariantCulture, out var tier) && tier is >= 0 and < TIER_COUNT ? tier : 0;

    public static string GetBadgeForTier(string? tier) => GetBadgeForTier(TierOf(tier));

    /// <summary>
    /// Out-of-range tiers fall back to the first badge: 13 gives "leagues/13", 14 and -1 give
    /// "leagues/0".
    /// </summary>
    public static string GetBadgeForTier(int tier) => $"leagues/{(tier is >= 0 and < TIER_COUNT ? tier : 0)}";

    public static string GetBadgeForCurrentTier() => GetBadgeForTier(GetPlayerTierIndex());

    /// <summary>
    /// Tier 3 gives "league_3_new", the reference under which the rank reward table is looked up.
    /// </summary>
    public static string GetRewardsKeyForTier(int tier) => $"league_{tier}_new";

    public static LeaderboardRewards GetRankRewardTable(int tier) =>
        StageLeaderboardRewardStore.Get(LeaderboardType.LEAGUE_LEADERBOARD, GetRewardsKeyForTier(tier));

    public static Reward? GetPromotionRewardForTier(int tier) => TierRewards(tier)?.PromotionReward;

    public static Reward? GetDemotionRewardForTier(int tier) => TierRewards(tier)?.DemotionReward;

    public static Reward? GetStayAtRewardForTier(int tier) => TierRewards(tier)?.StayAtReward;

    /// <summary>
    /// Gives null when rank rewards are switched off, the score is below the minimum, or no reward
    /// tier fits the rank. The capacity comes from the settings, and the first fitting tier in the
    /// table's order wins, with only its first reward used.
    /// </summary>
    public static StageLeaderboardReward? GetRankReward(int rank, long score, int tier)
    {
        if (Feature.Disabled(Feature.LeagueRankRewards) || !IsEligibleForReward(score))
            return null;
        var table = GetRankRewardTable(tier);
        var entries = SettingStore.GetInt("league.bucket_capacity");
        return table.OrderedTiers().GetList().Find(each => each.Fits(rank, entries)) is { } fitting
            ? table.Get(fitting)?.FirstOrDefault()
            : null;
    }

    /// <summary>Both rewards are those of the tier in which the season was played.</summary>
    public static LeagueRewards? GetEndOfSeasonRewards(int previousTier, int newTier, int rank, long score)
    {
        // Too low a score forfeits the tier reward as well as the rank reward.
        if (!IsEligibleForReward(score))
            return null;
        // The pattern also rejects a null reference, so a prize without an item or quantity
        // becomes null.
        var rankReward = GetRankReward(rank, score, previousTier)
            is { RewardQuantity: > 0, RewardReference.Length: > 0 } prize
            ? new Reward("", Reward.Model.Item, prize.RewardReference, prize.RewardQuantity)
            : null;
        // A higher index is a better tier: from 3 to 4 pays tier 3's promotion reward, from 3 to 2
        // its demotion reward. This part does not depend on the switch for rank rewards.
        var tierReward =
            previousTier < newTier ? GetPromotionRewardForTier(previousTier)
            : previousTier > newTier ? GetDemotionRewardForTier(previousTier)
            : GetStayAtRewardForTier(previousTier);
        // Either part may be null inside the result.
        return new LeagueRewards(rankReward, tierReward);
    }

    /// <summary>The first tier has one reward tier, the last two, and every other three.</summary>
    public static bool ValidateRewardTierCount(int leagueTier, int rewardTierCount)
    {
        var expected =
            IsFirstTier(leagueTier) ? 1
            : IsLastTier(leagueTier) ? 2
            : 3;
        // The mismatch is logged here, so a caller only has to act on the result.
        if (rewardTierCount != expected)
            LogRewardTierException(leagueTier, expected, rewardTierCount);
        return rewardTierCount == expected;
    }

    public static void LogRewardTierException(int leagueTier, int expected, int found) =>
        Log.Exception(
            "League reward tier exception",
            $"League tier {leagueTier}: Expected to find {expected} reward tiers, but found {found} instead."
        );

    static LeagueTierReward? TierRewards(int tier) =>
        LeagueTierRewardStore.Get(tier.ToString(CultureInfo.InvariantCulture));
}
