namespace Brindlex.MatchScene;

public static class JourneyReplay
{
    /// <summary>
    /// No replay where the lobby has something to show: the rest of the tutorial or, unless the settings let it wait, a
    /// stage that has just opened.
    /// </summary>
    public static bool Allowed(User user, Stage lastUnlockedStage)
    {
        if (
            !AchievementHelper.EligibleForGameFirstShowFinished()
            && AchievementHelper.EligibleForGameSecondShowFinished()
        )
            return true;
        if (AchievementHelper.EligibleForGameTutorialFinished())
            return false;
        return SettingStore.GetBool("stage_unlock.replay_comes_first")
            || StageStore.NonSpecialStageWithLevelRequirement(user.Level) is not { } opened
            || opened.Reference == lastUnlockedStage.Reference;
    }
}
