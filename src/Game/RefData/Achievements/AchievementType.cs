/*
 * Gives the references of achievements that code looks up by name, so that callers don't spell
 * them out. Fixed ones are constants; those that exist once per stage, panel or tier are put
 * together from a prefix and a variable part by the methods at the end. The strings are keys into
 * the loaded content and the player's progress, so changing one here without changing it there
 * breaks the match.
 */
namespace Brindlex.RefData;

/// <summary>The achievements that the code names. Most pay nothing and only remember that something has happened once.</summary>
public static class AchievementType
{
    public const string CollectibleFirstEquip = "collectible_first_equip";
    public const string CollectibleFirstCompleteSet = "collectible_first_complete_set";
    public const string CollectibleFirstMergeable = "collectible_first_mergeable";
    public const string CollectibleFirstMerge = "collectible_first_merge";
    public const string CollectibleFirstUnlock = "collectible_first_unlock";
    public const string ClubPromptSeen = "club_prompt_seen";
    public const string PowerupsFirstUse = "powerups_first_use";
    public const string GameFirstShowFinished = "game_first_show_finished";
    public const string GameFirstClueChosen = "game_first_clue_chosen";
    public const string GameFirstDailyDouble = "game_first_daily_double";
    public const string GameFirstWin = "game_first_win";
    public const string GameTutorialFinished = "game_tutorial_finished";
    public const string MoneyPotFirstClaim = "money_pot_first_claim";
    public const string CategoryShufflerSeen = "category_shuffler_seen";
    public const string CategoryShuffleUsed = "category_shuffle_used";
    public const string FinalBrindlexShuffleUsed = "final_brindlex_shuffle_used";
    public const string FreeDailyDoubleFinderUsed = "free_daily_double_finder_used";
    public const string FullSetBonusReceive = "full_set_bonus_receive";
    public const string SocialChallengePanelFirstView = "social_challenge_panel_first_view";
    public const string LeaguePromptSeen = "league_prompt_seen";
    public const string LeagueInfoModalFtue = "league_info_modal_ftue";
    public const string FreeDailyDoubleImpulsePowerupUsed = "free_daily_double_impulse_powerup_used";
    public const string FreeFinalBrindlexImpulsePowerupUsed = "free_final_brindlex_impulse_powerup_used";
    public const string FreeRegularImpulsePowerupUsed = "free_regular_impulse_powerup_used";
    public const string FreeDailyDoubleRetryUsed = "free_daily_double_retry_used";
    public const string FreeFinalBrindlexRetryUsed = "free_final_brindlex_retry_used";
    public const string PremiumShufflerUsed = "premium_shuffler_used";
    public const string SetLtoSeen = "set_lto_seen";
    public const string ShortDailyCalendarFinished = "short_daily_calendar_finished";
    public const string ClubLtoSeen = "club_lto_seen";
    /// <summary>
    /// Written with a dot, unlike its neighbours; the string has to be kept exactly as it is.
    /// </summary>
    public const string MiniChallengeFtue = "mini_challenge.ftue_achievement";
    public const string GameSecondShowFinished = "game_second_show_finished";
    public const string ShortDailyCalendarAfterGameOneSeen = "short_daily_calendar_after_game_one_seen";

    /// <summary>
    /// Has no underscore at its end, unlike the other prefixes, so the number follows directly.
    /// </summary>
    public const string CollectibleGathererTierPrefix = "collectible_gatherer_tier";
    public const string StageFactSeenPrefix = "stage_fact_seen_";
    public const string ClubSubPanelFtueSeenPrefix = "club_sub_panel_ftue_seen_";
    /// <summary>
    /// The string speaks of clues answered where the constant's name speaks of correct ones; the
    /// string is what has to match.
    /// </summary>
    public const string StageCluesCorrectPrefix = "clues_answered_";

    /// <summary>
    /// Takes every underscore out of a stage's reference, so "big_city" becomes "bigcity". Keys for
    /// stages have to be built through this, or they won't match those made by the methods below.
    /// </summary>
    public static string AchievementStageReference(string stageReference) => stageReference.Replace("_", "");

    /// <summary>
    /// A shorthand for callers that hold the stage itself; it gives the same key as the overload
    /// that takes the reference.
    /// </summary>
    public static string StageFactSeen(Stage stage) => StageFactSeen(stage.Reference);

    /// <summary>
    /// The prefix keeps its underscores and only the stage's part loses them: "big_city" gives
    /// "stage_fact_seen_bigcity".
    /// </summary>
    public static string StageFactSeen(string stageReference) =>
        StageFactSeenPrefix + AchievementStageReference(stageReference);

    /// <summary>
    /// Built like the key for stage facts: "big_city" gives "clues_answered_bigcity".
    /// </summary>
    public static string StageCluesCorrect(string stageReference) =>
        StageCluesCorrectPrefix + AchievementStageReference(stageReference);

    /// <summary>
    /// The panel's name is added unchanged, underscores included, so it must be spelled the same
    /// wherever the key is used.
    /// </summary>
    public static string ClubSubPanelFtueSeen(string panelName) => ClubSubPanelFtueSeenPrefix + panelName;

    /// <summary>
    /// Tier 2 gives "collectible_gatherer_tier2".
    /// </summary>
    public static string CollectibleGathererTier(int tier) => CollectibleGathererTierPrefix + tier;
}
