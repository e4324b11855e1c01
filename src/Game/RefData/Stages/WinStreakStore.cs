/*
 * Looks up what a win streak costs to save and what it pays, and decides whether a stage counts
 * towards one. Records are keyed by streak length, and their count serves as the highest streak,
 * which requires lengths that run from 1 without gaps.
 */
namespace Brindlex.RefData;

public abstract class WinStreakStore : ReferenceStore<WinStreak>
{
    public const string WIN_STREAK_REWARD_PREFIX = "win_streak_";

    public static int HighestStreak() => Count();

    /// <summary>
    /// Longer streaks cost as much as the top one: with 10 records, a streak of 14 reads record
    /// "10". A missing record costs 0.
    /// </summary>
    public static int SaverCostForTier(int streak) => Get(Math.Min(streak, HighestStreak()).ToString())?.SaverCost ?? 0;

    public static bool EligibleForWinStreak(Stage? stage, User user) =>
        EligibleForWinStreak(stage, StageStore.LastUnlockedStage(user.Level));

    /// <summary>Streaks run on the highest unlocked stage only, from the stage that introduces them on.</summary>
    public static bool EligibleForWinStreak(Stage? stage, Stage? lastUnlockedStage) =>
        stage is { Special: false }
        && StageStore.Get(SettingStore.GetString("win_streak_unlock_stage")) is { } first
        && stage.UnlockLevel >= first.UnlockLevel
        && stage == lastUnlockedStage;

    public static Reward? GetRewardForTier(int streak) => RewardStore.Get(WIN_STREAK_REWARD_PREFIX + streak);

    public static Dictionary<int, Reward> GetAllRewards()
    {
        var rewards = new Dictionary<int, Reward>();
        for (var streak = 1; streak <= HighestStreak(); streak++)
        {
            // Streaks without a reward get no entry, so the keys may have gaps.
            if (GetRewardForTier(streak) is { } reward)
                rewards[streak] = reward;
        }
        return rewards;
    }
}
