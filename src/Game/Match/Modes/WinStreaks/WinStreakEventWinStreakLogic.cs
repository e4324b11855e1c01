/*
 * Keeps the streak in the stats of the win streak stage and reads the saver prices from settings,
 * one key per streak length.
 */
namespace Brindlex.Match;

public sealed class WinStreakEventWinStreakLogic(int initialWinStreak) : IWinStreakLogic
{
    public bool Enabled => true;
    public bool CanBeSavedInfiniteTimes => true;

    /// <summary>
    /// Looked up on each access; the stage must exist, or reading and restoring the streak throw.
    /// </summary>
    static StageStats Stats => StageStore.GetWinStreakStage()!.Stats;

    public bool CanBeSaved(bool playerWon) => !playerWon && initialWinStreak > 0;

    /// <summary>A streak beyond the priced ones costs as much as the last of them.</summary>
    public ICost SaverCostForTier(int winStreakTier)
    {
        var cost = 0;
        // Stops at the first missing key: with prices for 1 to 3, a streak of 5 costs the price of
        // 3, and a streak of 0 costs 0.
        for (var streak = 1; streak <= winStreakTier && SettingStore.ContainsKey(Key(streak)); streak++)
            cost = SettingStore.GetInt(Key(streak));
        return new SimpleCost(cost, cost);
    }

    public void RestoreWinStreak(int winStreak) => Stats.RestorePlayerWinLossStreak(winStreak);

    public int RetrieveWinStreak() => Stats.WinLossStreak;

    static string Key(int streak) => WinStreakEventRewards.GetKey(streak, "saver_cost");
}
