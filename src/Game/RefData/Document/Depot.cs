/*
 * Lists every kind of reference content and ties its name in the document to a record type and to
 * the store that keeps the records. Code that reads the document can go through All and treat all
 * kinds alike, without knowing the stores. The entries hold the stores' methods as delegates, so
 * building the list loads nothing; that happens when LoadStore is called on an entry. A new kind
 * of content needs an entry here to be reached through the list.
 */
namespace Brindlex.RefData;

/// <summary>One kind of content: its name in the document, the type of its records, and how its store loads and unloads.</summary>
public sealed class Depot(string name, Type recordType, Action<bool> load, Action unload)
{
    /// <summary>Part of every key, so that the server knows which shape of the records this client reads.</summary>
    public const string Version = "59.0.0";

    /// <summary>
    /// Must match the document's spelling, in which every capital of the type's name begins a new
    /// part: IAPSegment is "i_a_p_segment".
    /// </summary>
    public string Name => name;
    /// <summary>
    /// Worked out once, when the depot is made, by joining name and version without a separator:
    /// "achievement" gives "achievement59.0.0". A change of Version therefore changes the keys of
    /// all depots at once. Version is a constant, so it already has its value while the static list
    /// is being built.
    /// </summary>
    public string Key { get; } = name + Version;
    /// <summary>
    /// Given separately from the store's methods, and the compiler doesn't check that they belong
    /// together. An entry that names one type and another type's store would still build, so both
    /// have to be compared by eye when an entry is added.
    /// </summary>
    public Type RecordType => recordType;

    /// <summary>Every depot, in the order in which the stores are loaded.</summary>
    public static IReadOnlyList<Depot> All { get; } =
    [
        new("achievement", typeof(Achievement), AchievementStore.Load, AchievementStore.Unload),
        new("bet_scale", typeof(BetScale), BetScaleStore.Load, BetScaleStore.Unload),
        new("club_item", typeof(ClubItem), ClubItemStore.Load, ClubItemStore.Unload),
        new("club_level", typeof(ClubLevel), ClubLevelStore.Load, ClubLevelStore.Unload),
        new("collectible", typeof(Collectible), CollectibleStore.Load, CollectibleStore.Unload),
        new("collectible_tier", typeof(CollectibleTier), CollectibleTierStore.Load, CollectibleTierStore.Unload),
        new("curated_content", typeof(CuratedContent), CuratedContentStore.Load, CuratedContentStore.Unload),
        new("event", typeof(Event), EventStore.Load, EventStore.Unload),
        new("event_reward", typeof(EventReward), EventRewardStore.Load, EventRewardStore.Unload),
        new("goal", typeof(Goal), GoalStore.Load, GoalStore.Unload),
        new("goal_placement", typeof(GoalPlacement), GoalPlacementStore.Load, GoalPlacementStore.Unload),
        new("goal_pro", typeof(GoalPro), GoalProStore.Load, GoalProStore.Unload),
        new("i_a_p_segment", typeof(IAPSegment), IAPSegmentStore.Load, IAPSegmentStore.Unload),
        new("in_game_quest", typeof(InGameQuest), InGameQuestStore.Load, InGameQuestStore.Unload),
        new("invite_reward", typeof(InviteReward), InviteRewardStore.Load, InviteRewardStore.Unload),
        new("item", typeof(Item), ItemStore.Load, ItemStore.Unload),
        new(
            "journey_collection",
            typeof(JourneyCollection),
            JourneyCollectionStore.Load,
            JourneyCollectionStore.Unload
        ),
        new(
            "journey_multiplier",
            typeof(JourneyMultiplier),
            JourneyMultiplierStore.Load,
            JourneyMultiplierStore.Unload
        ),
        new("league_tier_reward", typeof(LeagueTierReward), LeagueTierRewardStore.Load, LeagueTierRewardStore.Unload),
        new("level_data", typeof(LevelData), LevelDataStore.Load, LevelDataStore.Unload),
        new(
            "limited_time_stage_parameter",
            typeof(LimitedTimeStageParameter),
            LimitedTimeStageParameterStore.Load,
            LimitedTimeStageParameterStore.Unload
        ),
        new("mastery_item", typeof(MasteryItem), MasteryItemStore.Load, MasteryItemStore.Unload),
        new("offer_group", typeof(OfferGroup), OfferGroupStore.Load, OfferGroupStore.Unload),
        new("power_up", typeof(PowerUp), PowerUpStore.Load, PowerUpStore.Unload),
        new("pre_game_power_up", typeof(PreGamePowerUp), PreGamePowerUpStore.Load, PreGamePowerUpStore.Unload),
        new("promotion", typeof(Promotion), PromotionStore.Load, PromotionStore.Unload),
        new("purchase", typeof(Purchase), PurchaseStore.Load, PurchaseStore.Unload),
        new("reward", typeof(Reward), RewardStore.Load, RewardStore.Unload),
        new("reward_generator", typeof(RewardGenerator), RewardGeneratorStore.Load, RewardGeneratorStore.Unload),
        new(
            "reward_generator_purchase",
            typeof(RewardGeneratorPurchase),
            RewardGeneratorPurchaseStore.Load,
            RewardGeneratorPurchaseStore.Unload
        ),
        new(
            "reward_generator_tier",
            typeof(RewardGeneratorTier),
            RewardGeneratorTierStore.Load,
            RewardGeneratorTierStore.Unload
        ),
        new("reward_group", typeof(RewardGroup), RewardGroupStore.Load, RewardGroupStore.Unload),
        new("reward_tier", typeof(RewardTier), RewardTierStore.Load, RewardTierStore.Unload),
        new("rewarded_ad", typeof(RewardedAd), RewardedAdStore.Load, RewardedAdStore.Unload),
        new(
            "rigged_in_game_quest_ftue",
            typeof(RiggedInGameQuestFtue),
            RiggedInGameQuestFtueStore.Load,
            RiggedInGameQuestFtueStore.Unload
        ),
        new("set_lto", typeof(SetLto), SetLtoStore.Load, SetLtoStore.Unload),
        new("setting", typeof(Setting), SettingStore.Load, SettingStore.Unload),
        new("spinner", typeof(Spinner), SpinnerStore.Load, SpinnerStore.Unload),
        new("spinner_prize", typeof(SpinnerPrize), SpinnerPrizeStore.Load, SpinnerPrizeStore.Unload),
        new("stage", typeof(Stage), StageStore.Load, StageStore.Unload),
        new(
            "stage_leaderboard_reward",
            typeof(StageLeaderboardReward),
            StageLeaderboardRewardStore.Load,
            StageLeaderboardRewardStore.Unload
        ),
        new("sweepstakes", typeof(Sweepstakes), SweepstakesStore.Load, SweepstakesStore.Unload),
        new(
            "tiered_achievement",
            typeof(TieredAchievement),
            TieredAchievementStore.Load,
            TieredAchievementStore.Unload
        ),
        new("tournament", typeof(Tournament), TournamentStore.Load, TournamentStore.Unload),
        new("tournament_bucket", typeof(TournamentBucket), TournamentStore.Load, TournamentStore.Unload),
        new("translation", typeof(Translation), TranslationStore.Load, TranslationStore.Unload),
        new("vip_tier_bonus", typeof(VipTierBonus), VipTierBonusStore.Load, VipTierBonusStore.Unload),
        new("win_streak", typeof(WinStreak), WinStreakStore.Load, WinStreakStore.Unload),
    ];

    /// <summary>
    /// Passes the same flag for every depot. The stores are filled one after the other, so a record
    /// can't count on content from a later entry while its own store loads. Achievement, for one,
    /// comes long before reward and looks its reward up only when it is asked for. The tournament
    /// and tournament_bucket entries share TournamentStore, so going through the whole list calls
    /// that store's Load twice.
    /// </summary>
    internal void LoadStore() => load(false);

    /// <summary>
    /// The counterpart of LoadStore. Here too the two tournament entries lead to one store, so
    /// unloading either of them unloads what both use, and going through the whole list calls its
    /// Unload twice.
    /// </summary>
    internal void UnloadStore() => unload();
}
