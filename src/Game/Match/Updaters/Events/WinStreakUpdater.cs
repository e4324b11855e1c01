/*
 * Updates the user's win streak after a match, adds achievement progress for long streaks and
 * grants the reward of a newly reached length. On a stage that is not eligible nothing happens, so
 * a loss there leaves the streak alone.
 */
namespace Brindlex.Match;

/// <summary>Keeps the journey's win streak, which only counts on the highest stage, and pays each new length once.</summary>
public sealed class WinStreakUpdater(Stage playingStage, Stage lastUnlockedStage) : DefaultModelSubscriber
{
    public const string WinStreakAchievementThresholdKey = "win_streak_achievement_threshold";

    public Reward? GrantedReward { get; private set; }

    public override void EndGame(Logic model)
    {
        if (!WinStreakStore.EligibleForWinStreak(playingStage, lastUnlockedStage))
            return;
        var user = model.User;
        user.UpdateWinStreak(model.PlayerWon());
        // Counts at every length from the threshold up: with 5, reaching 5, 6 and 7 adds three.
        if (user.WinStreak >= SettingStore.GetInt(WinStreakAchievementThresholdKey))
            AchievementHelper.AddProgress(AchievementActions.BIG_WIN_STREAK, 1);
        // A rebuilt streak earns nothing until it passes the record: after 4, lengths 1 to 4 are
        // skipped and 5 pays.
        if (user.HighestWinStreakRewardGranted >= user.WinStreak)
            return;

        GrantedReward = WinStreakStore.GetRewardForTier(user.WinStreak);
        GrantedReward?.Grant(1, user);
        user.UpdateHighestWinStreakGranted();
    }
}
