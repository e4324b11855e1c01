/*
 * Treats three PlayerAchievement records as one chain and keeps no progress itself, so a helper
 * can be built afresh for each call. The static methods find the chains of an action type and pass
 * the work to a helper for each. AddProgress spreads progress over the open tiers with claiming
 * switched off, so a completed tier waits until Claim pays it. Tier numbers seen by callers start
 * at 1, while the lists inside are indexed from 0.
 */
namespace Brindlex.Data;

/// <summary>A chain of three achievements of one action, advanced by playing and claimed by the player one tier at a time.</summary>
public sealed class TieredAchievementHelper(TieredAchievement tieredAchievement)
{
    public const string TitleKey = "tiered_achievement.title.";
    public const string DescriptionKey = "tiered_achievement.description.";
    public const string AppliedLegacyProgressKey = "tiered_achievement_legacy_progress_applied";
    public const string LevelRequirementKey = "tiered_achievements.level_requirement";

    /// <summary>
    /// Worked out by StateOf from the player's record and not stored.
    /// </summary>
    public enum StateType
    {
        Active,
        Claimable,
        Claimed,
    }

    /// <summary>
    /// GetActionType parses the camelized action name of the first tier into these members, so a
    /// renamed member no longer matches its achievements.
    /// </summary>
    public enum ActionType
    {
        PlayGames,
        PlayDaysInARow,
        WinCash,
        WinGames,
        WinGamesHus,
        WinGamesInARow,
        ReachFinalBrindlex,
        WagerAmountDailyDouble,
        SendSocialChallenges,
        UsePowerups,
        ShuffleCategoriesV2,
        CompleteDailyGoals,
        RespinPowerups,
        WinStreak,
    }

    /// <summary>
    /// Raised once per AddProgress call that changed a tier, with one entry for each changed tier.
    /// </summary>
    public static event Action<List<AchievementProgress>>? OnAddProgress;
    public static event Action<AchievementReward>? OnRewardGrant;

    public static int LevelRequirement => SettingStore.GetInt(LevelRequirementKey);
    public static bool IsActiveAndUnlocked =>
        Feature.Enabled(Feature.TieredAchievements) && UserDataStore.Level >= LevelRequirement;

    /// <summary>
    /// A tier that is completed but not yet claimed is not counted.
    /// </summary>
    public int NumOfCompletedTiers => Tiers.Count(tier => StateOf(tier) == StateType.Claimed);

    /// <summary>
    /// A position in this list plus one serves as the tier number, which holds only while no record
    /// before it is missing.
    /// </summary>
    List<PlayerAchievement> Tiers => tieredAchievement.PlayerAchievements.RemoveNull();
    string ActionName => tieredAchievement.TierOneAchievement!.ActionRequired;
    Achievement CurrentAchievement => GetCurrentPlayerAchievement().Achievement!;

    public static bool IsTieredAchievement(Achievement achievement) =>
        TieredAchievementStore.Find(tiered =>
            new TieredAchievementHelper(tiered).Get1BasedIndexForTier(achievement) != null
        ) != null;

    public static void AddProgressForType(ActionType type, int progress)
    {
        if (!IsActiveAndUnlocked)
            return;
        foreach (var helper in OfType(type))
            helper.AddProgress(progress);
    }

    /// <summary>
    /// Unlike adding progress, resetting does not ask whether the feature is on or the level is
    /// reached.
    /// </summary>
    public static void ResetProgressForType(ActionType type, bool retroactively)
    {
        foreach (var helper in OfType(type))
            helper.ResetProgress(retroactively);
    }

    /// <summary>
    /// Taken from the current tier of the first chain found; 1 when no chain has this action.
    /// </summary>
    public static int GetValueForType(ActionType type) => OfType(type).FirstOrDefault()?.CurrentAchievement.Value ?? 1;

    /// <summary>Credits, once, what the player did for the older one-shot achievements.</summary>
    public static void RetroactivelyProgressTieredAchievements()
    {
        // A player who is still locked out leaves here before the flag is set, so the credit is
        // tried again on a later call.
        if (!IsActiveAndUnlocked || UserDataStore.GetBool(AppliedLegacyProgressKey, false))
            return;

        // The flag and the credited progress are committed together; stored apart, an interruption
        // between them could lose the credit or give it twice.
        using var transaction = new Transaction();
        UserDataStore.Set(AppliedLegacyProgressKey, true);
        AddProgressForType(ActionType.ShuffleCategoriesV2, LegacyProgress(AchievementActions.SHUFFLE_CATEGORIES));
        AddProgressForType(ActionType.RespinPowerups, LegacyProgress(AchievementActions.RESPIN_POWERUP_ACTION));
        foreach (var helper in OfType(ActionType.WinStreak))
            if (helper.CurrentAchievement.Value <= SettingStore.GetInt("win_streak_achievement_threshold"))
                helper.AddProgress(LegacyProgress(AchievementActions.BIG_WIN_STREAK));
        transaction.Commit();
    }

    /// <summary>The first tier that is not yet claimed; the last one when all are.</summary>
    public int Get1BasedIndexForCurrentTier()
    {
        var tiers = Tiers;
        // With tiers claimed, claimable and active, the index is 1 and the result 2: a completed
        // tier stays current until it is claimed, even while later tiers gain progress.
        var index = tiers.FindIndex(tier => StateOf(tier) != StateType.Claimed);
        return index < 0 ? tiers.Count : index + 1;
    }

    /// <summary>
    /// Compares references only, so it needs no player records; null means that the achievement is
    /// not part of this chain.
    /// </summary>
    public int? Get1BasedIndexForTier(Achievement achievement) =>
        achievement.Reference == tieredAchievement.TierOneAchievementReference ? 1
        : achievement.Reference == tieredAchievement.TierTwoAchievementReference ? 2
        : achievement.Reference == tieredAchievement.TierThreeAchievementReference ? 3
        : null;

    /// <summary>
    /// Needs at least one tier; with an empty list the index would be -1 and the access would
    /// throw.
    /// </summary>
    public PlayerAchievement GetCurrentPlayerAchievement() => Tiers[Get1BasedIndexForCurrentTier() - 1];

    public StateType GetState(int? tier = null) => StateOf(Tiers[(tier ?? Get1BasedIndexForCurrentTier()) - 1]);

    public ActionType GetActionType() => ActionName.Camelize().ParseEnum<ActionType>();

    public string GetTitle() => TranslationStore.GetTranslation(TitleKey + ActionName);

    public string GetDescription(User user)
    {
        var current = CurrentAchievement;
        // The order of the values has to match the placeholders in the translated text.
        object[] parameters = GetActionType() switch
        {
            ActionType.WinStreak => [current.Value, current.ProgressRequired],
            ActionType.WinGamesHus => [current.ProgressRequired, user.HighestUnlockedStage.Name],
            _ => [current.ProgressRequired],
        };
        return TranslationStore.GetTranslation(DescriptionKey + ActionName, parameters);
    }

    /// <summary>A cumulative chain counts the progress on every open tier; any other passes on what a tier does not take.</summary>
    public void AddProgress(int progress)
    {
        if (progress == 0 || !IsActiveAndUnlocked)
            return;
        var made = new List<AchievementProgress>();
        var tiers = Tiers;
        // With tiers of 10, 20 and 30 all at zero, adding 25 gives 10, 20 and 25 in a cumulative
        // chain; otherwise the first takes 10, the second the remaining 15, and the loop stops.
        for (var i = 0; i < tiers.Count; i++)
        {
            var tier = tiers[i];
            if (tier.Completed)
                continue;
            var share = Math.Min(tier.Achievement!.ProgressRequired, progress);
            tier.AddProgress(share, claimIfApplicable: false);
            made.Add(new AchievementProgress(tieredAchievement.Reference, progress, tier.Completed, i + 1));
            if (tieredAchievement.Cumulative)
                continue;
            progress -= share;
            if (progress < 1)
                break;
        }
        if (made.Count > 0)
            OnAddProgress?.Invoke(made);
    }

    public void ResetProgress(bool retroactively)
    {
        foreach (var tier in Tiers)
        {
            // Without retroactively, completed tiers keep their progress and their claim; with it
            // they are wiped too.
            if (tier.Completed && !retroactively)
                continue;
            tier.ResetProgress();
            tier.MarkUnclaimed();
        }
    }

    /// <summary>Claims the first claimable tier and returns its reward.</summary>
    public Reward? Claim()
    {
        var tiers = Tiers;
        var index = tiers.FindIndex(tier => tier.Claimable);
        if (index < 0)
            return null;
        var reward = tiers[index].Achievement?.AchievementRewardOutput;
        // Granted directly and not through the record's own Claim, so that the reward is announced
        // under the chain's reference and tier number. If granting throws, no event is raised.
        tiers[index].GrantAndMarkClaimed();
        OnRewardGrant?.Invoke(new AchievementReward(tieredAchievement.Reference, reward, index + 1));
        return reward;
    }

    /// <summary>
    /// Claimed is reached by elimination: completed but not claimable means that the flag is set. A
    /// tier that is not completed counts as Active even if its flag is set.
    /// </summary>
    static StateType StateOf(PlayerAchievement tier) =>
        !tier.Completed ? StateType.Active
        : tier.Claimable ? StateType.Claimable
        : StateType.Claimed;

    static List<TieredAchievementHelper> OfType(ActionType type) =>
        TieredAchievementStore.AllByAction(type).Map(tiered => new TieredAchievementHelper(tiered));

    /// <summary>
    /// Tiered achievements may share the action and are left out, or a chain would be credited with
    /// its own progress. Without a match the sum is 0, which AddProgress ignores.
    /// </summary>
    static int LegacyProgress(string action) =>
        AchievementStore
            .GetByAction(action)
            .Filter(achievement => !IsTieredAchievement(achievement))
            .Map(achievement => PlayerAchievementStore.Get(achievement.Reference)?.Progress ?? 0)
            .Sum();
}
