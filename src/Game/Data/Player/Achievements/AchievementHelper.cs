/*
 * Does two jobs around the player's achievement records. AddProgress passes an action to the
 * achievements that count it and then raises OnAddProgress once with all that moved. The
 * EligibleFor methods only read: each asks whether a first-time achievement is still uncompleted,
 * often together with a condition of the moment, and none marks it as done. Most rely on
 * PlayerAchievementStore being loaded; the two about finished shows can also be asked earlier.
 */
namespace Brindlex.Data;

/// <summary>Feeds actions to the achievements that count them, and answers which first-time moments are still to come.</summary>
public static class AchievementHelper
{
    /// <summary>
    /// Static, so a listener stays referenced until it unsubscribes. Not raised when no achievement
    /// moved.
    /// </summary>
    public static event Action<List<AchievementProgress>>? OnAddProgress;

    /// <summary>An achievement that completes pays at once. Tiers are fed by <see cref="TieredAchievementHelper"/> instead.</summary>
    public static void AddProgress(string action, int progress)
    {
        // Only zero is turned away here; a negative amount would be passed on.
        if (progress == 0)
            return;
        var made = new List<AchievementProgress>();
        foreach (var achievement in AchievementStore.GetByAction(action))
        {
            if (TieredAchievementHelper.IsTieredAchievement(achievement))
                continue;
            // While tiered achievements are on, one that has a reward output gets no progress
            // here, even if it is not itself tiered.
            if (Feature.Enabled(Feature.TieredAchievements) && achievement.AchievementRewardOutput != null)
                continue;
            // Skips an achievement that is completed and also one for which the player has no
            // record.
            if (PlayerAchievementStore.Get(achievement.Reference) is not { Completed: false } record)
                continue;
            record.AddProgress(progress, claimIfApplicable: true);
            // Completed is read after the progress is added, so it tells listeners whether this
            // step finished the achievement.
            made.Add(new AchievementProgress(achievement.Reference, progress, record.Completed));
        }
        if (made.Count > 0)
            OnAddProgress?.Invoke(made);
    }

    /// <summary>
    /// Asks the loaded store when it can, and otherwise uses the check that works without it, so
    /// this may be called during start-up.
    /// </summary>
    public static bool EligibleForGameFirstShowFinished() => IsOpenEvenUnloaded(AchievementType.GameFirstShowFinished);

    public static bool EligibleForGameSecondShowFinished() =>
        Feature.Enabled(Feature.SecondGameFTUE) && IsOpenEvenUnloaded(AchievementType.GameSecondShowFinished);

    public static bool EligibleForGameFirstDailyDouble(bool inDailyDouble) =>
        IsOpen(AchievementType.GameFirstDailyDouble) && inDailyDouble;

    public static bool EligibleForGameFirstWin() => IsOpen(AchievementType.GameFirstWin);

    public static bool EligibleForGameTutorialFinished() => IsOpen(AchievementType.GameTutorialFinished);

    public static bool EligibleForFirstClueChosen() => IsOpen(AchievementType.GameFirstClueChosen);

    public static bool EligibleForPowerupsFirstUse() => IsOpen(AchievementType.PowerupsFirstUse);

    public static bool EligibleForCategoryShufflerSeen(Stage stage) =>
        IsOpen(AchievementType.CategoryShufflerSeen) && stage.ShufflerEnabled;

    /// <summary>
    /// Tracked separately for each stage. The first non-special stage never qualifies.
    /// </summary>
    public static bool EligibleForStageFactSeen(Stage stage) =>
        IsOpen(AchievementType.StageFactSeen(stage)) && !stage.Equals(StageStore.FirstNonSpecialStage());

    public static bool EligibleForCollectibleFirstUnlock() =>
        IsOpen(AchievementType.CollectibleFirstUnlock) && PlayerCollectibleStore.HasAtLeastOneCollectible;

    /// <summary>
    /// Needs a collectible above tier 1, which shows that a merge has taken place or a higher tier
    /// was gained.
    /// </summary>
    public static bool EligibleForCollectibleFirstMerge() =>
        IsOpen(AchievementType.CollectibleFirstMerge) && PlayerCollectibleStore.HighestTierWithCollectibles() > 1;

    public static bool EligibleForCollectibleFirstCompleteSet() =>
        IsOpen(AchievementType.CollectibleFirstCompleteSet) && PlayerCollectibleStore.CanCompleteNextTier();

    /// <summary>
    /// A higher complete tier also qualifies: with tier 3 complete, levels 1 to 3 pass, each until
    /// its own achievement is completed.
    /// </summary>
    public static bool EligibleForCollectiveGathererTier(int tierLevel) =>
        IsOpen(AchievementType.CollectibleGathererTier(tierLevel))
        && PlayerCollectibleStore.HighestCompleteTier >= tierLevel;

    public static bool EligibleForFullSetBonusReceive() => IsOpen(AchievementType.FullSetBonusReceive);

    public static bool EligibleForMoneyPotFirstClaim() =>
        IsOpen(AchievementType.MoneyPotFirstClaim) && CurrencyPotStore.IsClaimable;

    public static bool EligibleForFirstSocialChallengePanelView() =>
        IsOpen(AchievementType.SocialChallengePanelFirstView);

    /// <summary>
    /// The required level itself is enough, as it is for the league prompt.
    /// </summary>
    public static bool EligibleForClubPrompt(int userLevel) =>
        IsOpen(AchievementType.ClubPromptSeen) && userLevel >= PlayerClub.MinLevelToUnlock;

    public static bool EligibleForLeaguePrompt(int userLevel) =>
        IsOpen(AchievementType.LeaguePromptSeen) && userLevel >= LeagueHelper.LevelRequirement;

    public static bool EligibleForClubSubPanelInfoFtue(string panelName)
    {
        // The reference is built from the panel's name, so an achievement may not exist for it.
        // Checking the definition first makes such a panel give false instead of resting on the
        // player's record alone.
        var reference = AchievementType.ClubSubPanelFtueSeen(panelName);
        return AchievementStore.Get(reference) != null && IsOpen(reference);
    }

    public static bool EligibleForShortDailyCalendarAfterGameOne() =>
        IsOpen(AchievementType.ShortDailyCalendarAfterGameOneSeen) && Feature.Enabled(Feature.ShortDailyCalendarV2);

    /// <summary>
    /// Open means not yet completed; partial progress does not close it.
    /// </summary>
    static bool IsOpen(string reference) => !PlayerAchievementStore.HasCompleted(reference);

    /// <summary>Start-up asks before the stores are there.</summary>
    static bool IsOpenEvenUnloaded(string reference) =>
        PlayerAchievementStore.Loaded
            ? IsOpen(reference)
            : !PlayerAchievementStore.NoStoreCheckAchievementCompletion(reference);
}
