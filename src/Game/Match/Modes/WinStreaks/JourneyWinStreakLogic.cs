/*
 * Keeps the streak on the user, while the stage and the last unlocked stage decide whether it
 * counts. One cost object serves every price request.
 */
namespace Brindlex.Match;

public sealed class JourneyWinStreakLogic(User user, Stage stage, Stage lastUnlockedStage, int initialWinStreak)
    : IWinStreakLogic
{
    readonly JourneyMultiplierCost cost = new(JourneyMultiplier.BonusTypes.WinStreakSaverDiscount, stage);

    public bool Enabled => WinStreakStore.EligibleForWinStreak(stage, lastUnlockedStage);
    public bool CanBeSavedInfiniteTimes => Feature.Enabled(Feature.WinStreakUnlimitedSavers);

    public bool CanBeSaved(bool playerWon) =>
        Enabled && WinStreakSaver.ShouldShow(user, playerWon, stage, lastUnlockedStage, initialWinStreak);

    /// <summary>Where saves are unlimited, each one doubles the price of the next.</summary>
    public ICost SaverCostForTier(int winStreakTier)
    {
        // After 3 saves the factor is 2^3 = 8, so a base price of 10 becomes 80.
        var doubling = CanBeSavedInfiniteTimes ? Math.Pow(2, user.WinStreakSaves) : 1;
        // The cap is applied while the product is still a double, so the cast can't overflow. The
        // shared object is rewritten, so a cost returned earlier changes too.
        cost.BaseCost = (int)Math.Min(int.MaxValue / 2, WinStreakStore.SaverCostForTier(winStreakTier) * doubling);
        return cost;
    }

    public void RestoreWinStreak(int winStreak) => user.SaveWinStreak(winStreak);

    public int RetrieveWinStreak() => user.WinStreak;
}
