namespace Brindlex.Match;

/// <summary>Whether a match counts for a win streak, and how a lost streak is saved.</summary>
public interface IWinStreakLogic
{
    bool Enabled { get; }
    bool CanBeSavedInfiniteTimes { get; }
    bool CanBeSaved(bool playerWon);

    /// <summary>The hard-currency price of saving a streak of that length.</summary>
    ICost SaverCostForTier(int winStreakTier);

    void RestoreWinStreak(int winStreak);
    int RetrieveWinStreak();
}
