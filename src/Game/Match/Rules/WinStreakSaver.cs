/*
 * Combines the conditions for offering a streak saver after a match; all of them must hold, and a
 * tier whose saver costs nothing gets no offer.
 */
namespace Brindlex.Match;

/// <summary>Whether the results offer to save a win streak that was just lost.</summary>
public static class WinStreakSaver
{
    public static bool ShouldShow(User user, bool playerWon, Stage stage, Stage lastUnlockedStage, int streak) =>
        WinStreakStore.EligibleForWinStreak(stage, lastUnlockedStage)
        && (UserDataStore.GetBool("win_streak_saver_active", true) || Feature.Enabled(Feature.WinStreakUnlimitedSavers))
        && !playerWon
        && streak > 0
        && !JustUnlockedStage(stage, user)
        && WinStreakStore.SaverCostForTier(streak) > 0;

    /// <summary>
    /// Compares the played stage with the last one unlocked at the user's present level, so playing
    /// any other stage gives true as well.
    /// </summary>
    public static bool JustUnlockedStage(Stage stage, User user) =>
        stage.Reference != StageStore.LastUnlockedStage(user.Level).Reference;
}
