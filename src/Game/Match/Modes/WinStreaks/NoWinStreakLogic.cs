/*
 * Serves matches without a win streak: nothing can be saved, the price is zero and a restored
 * streak is dropped.
 */
namespace Brindlex.Match;

public sealed class NoWinStreakLogic : IWinStreakLogic
{
    public bool Enabled => false;
    public bool CanBeSavedInfiniteTimes => false;

    public bool CanBeSaved(bool playerWon) => false;

    public ICost SaverCostForTier(int winStreakTier) => new SimpleCost(0, 0);

    public void RestoreWinStreak(int winStreak) { }

    public int RetrieveWinStreak() => 0;
}
