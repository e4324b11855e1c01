/*
 * Turns match events into progress on tiered achievements, all of it through Add and Reset.
 * Power-ups, reaching the final and daily double stakes count as they happen, the rest when the
 * match ends. There a loss resets the run of wins, and a skipped day resets the run of days. The
 * public static methods report actions that need no updater instance.
 */
using Achieved = Brindlex.Data.TieredAchievementHelper.ActionType;

namespace Brindlex.Match;

public sealed class TieredAchievementUpdater(User user, Stage stage, Rewards? rewards, bool isSocialChallengeMode)
    : DefaultModelSubscriber
{
    // As the match began: by its end the player may have reached the level that opens the next stage.
    readonly bool onHighestStage = stage.Equals(user.HighestUnlockedStage);

    public static void UpdateRespinPowerups() => Add(Achieved.RespinPowerups);

    public static void UpdateCompleteDailyGoals() => Add(Achieved.CompleteDailyGoals);

    public static void UpdateShuffleCategories() => Add(Achieved.ShuffleCategoriesV2);

    public override void UsePowerUp(Logic model, PowerUpType usedPowerUp) => Add(Achieved.UsePowerups);

    public override void TransitionToNextRound(Logic model)
    {
        if (model.InFinalBrindlex)
            Add(Achieved.ReachFinalBrindlex);
    }

    public override void EndClueWager(Logic model)
    {
        // The stake itself is the progress, so a wager of 800 adds 800.
        if (model.InDailyDoubleMode && model.CurrentWager != 0)
            Add(Achieved.WagerAmountDailyDouble, model.CurrentWager);
    }

    public override void EndGame(Logic model)
    {
        Add(Achieved.PlayGames);
        UpdateDaysInARow();
        // Capped before the cast, because a larger total would wrap: 3,000,000,000 would become a
        // negative int.
        Add(Achieved.WinCash, (int)Math.Min(int.MaxValue, rewards?.TotalSoftCurrencyGranted ?? 0));
        if (model.PlayerWon())
        {
            Add(Achieved.WinGames);
            if (onHighestStage)
                Add(Achieved.WinGamesHus);
            Add(Achieved.WinGamesInARow);
        }
        else
            Reset(Achieved.WinGamesInARow);
        // Adds one step only once the streak has reached the helper's value for this type, unlike
        // WinGamesInARow, which counts each win and is reset by a loss.
        if (user.WinStreak >= TieredAchievementHelper.GetValueForType(Achieved.WinStreak))
            Add(Achieved.WinStreak);
        if (isSocialChallengeMode)
            Add(Achieved.SendSocialChallenges);
    }

    // The date still is that of the match before: it is rewritten after all subscribers have run.
    static void UpdateDaysInARow()
    {
        if (!SystemTime.HasServerTime)
            return;
        // Only dates count, so matches at 23:50 and 00:10 are one day apart. A second match on the
        // same day gives 0 and changes nothing. After a gap of 3 days the run is reset and then
        // starts again with today.
        var days = (SystemTime.Now.Date - UserStatsHelper.GetLastGamePlayedDate().Date).Days;
        if (days > 1)
            Reset(Achieved.PlayDaysInARow);
        if (days >= 1)
            Add(Achieved.PlayDaysInARow);
    }

    static void Add(Achieved type, int progress = 1) => TieredAchievementHelper.AddProgressForType(type, progress);

    static void Reset(Achieved type) => TieredAchievementHelper.ResetProgressForType(type, false);
}
