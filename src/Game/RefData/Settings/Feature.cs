/*
 * Answers whether a feature is on from two settings built on its name: one holds the switch, the
 * other may hold an end date. Enabled joins the two, and Disabled is its opposite. The switch is
 * read through GetBool, for which a missing key is an error, while a missing end date means that
 * the feature does not end. All gathers the names by reflection, so a new public constant joins
 * the list by itself, and one that is no flag has to be excluded there.
 */
namespace Brindlex.RefData;

/// <summary>Feature flags: settings that switch a feature on, for good or until an end date.</summary>
public static class Feature
{
    /// <summary>
    /// SettingStore.AllFeatures finds the flags by this text and takes what follows the first dot
    /// as the name, so a second dot in the prefix would break that list.
    /// </summary>
    public const string Prefix = "ab_test.";
    /// <summary>
    /// Comes after the prefix and the name: the end date of "league" is read from
    /// "ab_test.league.end_date".
    /// </summary>
    public const string EndDateSuffix = ".end_date";

    public const string AdCrashRefundPopup = "ad_crash_refund_popup";
    /// <summary>
    /// The text, not the constant's name, forms the setting's key, so the text has to match the
    /// reference data even where the two differ, as they do here.
    /// </summary>
    public const string AdTheatre = "ads_theatre";
    public const string AdUnlockLevelOverride = "ad_unlock_level_override";
    public const string AddHardCurrencyToRtp = "add_hard_currency_to_rtp";
    /// <summary>
    /// While this is off, AlternateAestheticRewardsHelper returns from its pass over the event
    /// tiers before it looks at any reward.
    /// </summary>
    public const string AlternateAestheticRewards = "alternate_aesthetic_rewards";
    public const string AlwaysActiveJackpotStage = "always_active_jackpot_stage";
    public const string AlwaysAddClubDailyGoals = "always_add_club_daily_goals";
    public const string AutoReplay = "auto_replay";
    public const string ChurnedReward = "churned_reward";
    public const string ClubGoalsInGoalsModal = "club_goals_in_goals_modal";
    public const string ClubsAutoJoin = "clubs_auto_join";
    public const string CollectionEventVisualization = "ce_visualization";
    public const string ContentPackImprovements = "content_pack_improvements";
    public const string ContinuousBankClaiming = "continuous_bank_claiming";
    public const string CoreSpeedBrindlex = "core_speed_brindlex";
    public const string CuratedContentBySubject = "curated_content_by_subject";
    public const string DailyDoubleFinder = "daily_double_finder";
    /// <summary>
    /// The dot belongs to the name, so the switch is read from
    /// "ab_test.daily_double_retry.tournaments", a different setting from that of any flag without
    /// the ending.
    /// </summary>
    public const string DailyDoubleRetryOnTournaments = "daily_double_retry.tournaments";
    public const string DailySpinnerPopup = "daily_spinner_popup";
    public const string FinalBrindlex = "final_brindlex";
    public const string FinalBrindlexRetryOnTournaments = "final_brindlex_retry.tournaments";
    public const string FlashEvents = "flash_events";
    public const string ForceJourneyModeInFTUE = "force_journey_mode_in_ftue";
    public const string ForcePositiveScoreInFTUE = "force_positive_score_in_ftue";
    public const string FreeDailyDoubleImpulsePowerUp = "free_daily_double_impulse_powerup";
    public const string FreeDailyDoubleRetry = "free_daily_double_retry";
    public const string FreeFinalBrindlexImpulsePowerUp = "free_final_brindlex_impulse_powerup";
    public const string FreeFinalBrindlexRetry = "free_final_brindlex_retry";
    public const string FreeRegularImpulsePowerUp = "free_regular_impulse_powerup";
    public const string FtueCollectionEvents = "ftue_collection_events";
    public const string GoalsV4 = "goals_v4";
    /// <summary>
    /// The text says "swap" where the constant says shuffle; bringing them in line here alone would
    /// make the flag read another setting.
    /// </summary>
    public const string GoalsV4WithShuffle = "goals_v4_with_swap";
    public const string IapOrnamentGiftbox = "iap_ornament_giftbox";
    public const string IncreasedInterstitialAds = "increased_interstitial_ads";
    public const string InviteViaFBGameRequest = "invite_via_fb_game_request";
    public const string KeepScoreIncorrectAnswer = "keep_score_incorrect_answer";
    public const string League = "league";
    public const string LeagueRankRewards = "league_rank_rewards";
    public const string LinearPowerupCost = "linear_powerup_cost";
    public const string MiniChallenges = "mini_challenges";
    public const string MiniChallengesDuringFTUE = "mini_challenges_during_ftue";
    public const string MiniStoreLTOs = "mini_store_ltos";
    public const string MultiplePowerupsPerClue = "multiple_powerups_per_clue";
    public const string NoNegativeScore = "no_negative_score";
    public const string OptimizeAssetBundleDownloads = "optimize_asset_bundle_downloads";
    public const string OrnamentEvent = "ornament_event";
    public const string OrnamentLobbyPanel = "ornament_lobby_panel";
    public const string PowerupsOnDDandFZ = "powerups_on_dd_and_fz";
    public const string PremiumCollectionEvent = "premium_collection_event";
    public const string PremiumShuffler = "premium_shuffler";
    public const string PremiumWagers = "premium_wager";
    public const string RemoveRemoteDataConflictModal = "remove_remote_data_conflict_modal";
    public const string ResetJackpotHorseshoeProgress = "reset_jackpot_horseshoe_progress";
    public const string RetentionNotifications = "retention_notifications";
    public const string ReviewPromptEnabled = "review_prompt_enabled";
    public const string RtpByLevel = "rtp_by_level";
    public const string SecondGameFTUE = "ftue_second_game";
    public const string SegmentedIAP = "segmented_iap";
    public const string SetLto = "set_lto";
    public const string ShopBadges = "shop_badges";
    public const string ShortDailyCalendarV2 = "short_daily_calendar_v2";
    public const string StageMasteryV3 = "stage_mastery_v3";
    public const string StageMasteryV3Improvements = "stage_mastery_v3_improvements";
    public const string StageMasteryV4 = "stage_mastery_v4";
    public const string StageUnlockReward = "stage_unlock_reward";
    public const string StoreDesignChanges = "store_design_changes";
    public const string SubscriptionsiOS = "subscription_ios";
    public const string Sweepstakes = "sweepstakes";
    public const string TemporaryAdFree = "temporary_ad_free";
    public const string ThemedEventBetScalingCategories = "themed_event_bet_scaling_categories";
    public const string ThemedEventShuffler = "themed_event_shuffler";
    public const string ThemedRoomCarouselIcon = "themed_room_carousel_icon";
    public const string TieredAchievements = "tiered_achievements";
    public const string VIPExpiration = "vip_expiration";
    public const string WinStreakTieredCost = "win_streak_tiered_cost";
    public const string WinStreakUnlimitedSavers = "win_streak_unlimited_savers";
    /// <summary>
    /// Besides its other uses, decides the icon of a TargetScore quest: InGameQuest gives the soft
    /// currency's key when this is on and an empty one when it is off.
    /// </summary>
    public const string ZDInsteadOfPoints = "zd_instead_of_points";
    public const string ZDPayoutFixed = "zd_payout_curve_fixed";
    public const string ZDPayoutLogarithm = "zd_payout_curve_logarithm";
    public const string ZDRewardedAdsScale = "zd_rewarded_scale";

    /// <summary>The name of every flag above.</summary>
    public static List<string> All() =>
        typeof(Feature)
            .GetFields()
            .Filter(constant => constant.Name is not (nameof(Prefix) or nameof(EndDateSuffix)))
            .Map(constant => (string)constant.GetRawConstantValue()!);

    /// <summary>
    /// Only the value "1" switches a flag on; "true" reads as off. The end date is looked up only
    /// when the switch is on, and one that cannot be parsed counts as none. With an end at noon and
    /// the last scene change at 11:59, the feature stays on past noon until the next scene change
    /// moves LastTransitionTime beyond the end.
    /// </summary>
    public static bool Enabled(string name) => SettingStore.GetBool(Prefix + name) && !Ended(name);

    /// <summary>
    /// True as well for a flag whose switch is still on but whose end date has passed.
    /// </summary>
    public static bool Disabled(string name) => !Enabled(name);

    /// <summary>Judged by the time of the last scene change, so that a feature never ends in the middle of a scene.</summary>
    public static bool Ended(string name) =>
        SettingStore.Get(Prefix + name + EndDateSuffix) is { } end
        && Tollver.IsDateParseable(end.Value)
        && Tollver.DateFromString(end.Value) < Vesker.LastTransitionTime;
}
