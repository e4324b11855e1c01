namespace Brindlex.Match;

public static partial class CrashManager
{
    /// <summary>Settles what an unfinished match has left behind, and clears its record.</summary>
    /// <returns>What to tell the player, as the end of the key "refund.description."; none when there is nothing to tell.</returns>
    public static string? CheckOnLobbyLoad()
    {
        if (ShouldResetJourneyWinStreakOnLobbyLoad)
            Vesker.User.UpdateWinStreak(false);
        if (ShouldResetWinStreakStageOnLobbyLoad)
            StageStore.GetWinStreakStage()?.Stats.UpdateWinLossStreakAndSave(false);
        if (ShouldResetGoalStreaksOnLobbyLoad)
        {
            CurrentGoalHelper.ResetGoalStreaksIfApplicable(LastGameWasHUS);
            foreach (var goal in PlayerGoalStore.CurrentGoals)
                CurrentGoalHelper.ApplyPendingProgressIfApplicable(goal, CurrentGoalHelper.LogAppliedProgress);
        }

        var reason =
            HasPendingReimbursement ? "is_refund"
            : HasCrashedButPrizeWasGranted ? "prize_given"
            : HasCrashedButLimitExceeded ? "limit_exceeded"
            : null;
        if (HasPendingReimbursement)
        {
            var crashedGame = Preferences.GetText("game_id");
            BrindlexLogger.Refund(Item.SOFT_CURRENCY, BankedSoftCurrency, crashedGame);
            BrindlexLogger.Refund(Item.HARD_CURRENCY, BankedHardCurrency, crashedGame);
            Reimburse();
        }
        Reset();
        return reason;
    }
}
