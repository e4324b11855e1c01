/*
 * Picks what the player sees of the streak after a match: the ladder or the event's modal after a
 * win, an offer to save the streak or word of its end after a loss, or nothing. Each path either
 * calls the continuation itself or hands it to the modal that it opens, and a new path must do the
 * same or the results would stop there. After a win the reward is logged when the modal closes,
 * before the results go on.
 */
namespace Brindlex.Progression;

/// <summary>What the results of a match say of the win streak.</summary>
static class WinStreakSteps
{
    /// <summary>
    /// The order of the cases matters: an offer to save the streak comes before the news that it
    /// has ended, and that news is given only for streaks of at least the length in the settings.
    /// </summary>
    public static void ShowApplicableWinStreakModal(AfterMatch match, Action done)
    {
        var data = match.Data;
        if (!data.EligibleForWinStreak)
            done();
        else if (data.PlayerWon)
            ShowWinStreakModal(match, () => Guarded.Run(() => LogReward(data), done));
        else if (data.CanSaveWinStreak)
            match.Actions.ShowSaveWinStreakModal(done, data.Stage.IsWinStreakEventStage);
        else if (
            !data.CanSaveWinStreakInfiniteTimes
            && data.PreviousWinStreak >= SettingStore.GetInt("win_streak_min_length_to_announce_end")
        )
            match.Modals.ShowWinStreakEndedModal(data.PreviousWinStreak, done);
        else
            done();
    }

    /// <summary>
    /// The event's modal starts from the streak before this match, the ladder from the streak that
    /// includes it. GrantReward follows from there being a reward, and makes the ladder play the
    /// claim.
    /// </summary>
    static void ShowWinStreakModal(AfterMatch match, Action onClose)
    {
        var user = Vesker.User;
        var data = match.Data;
        if (data.Stage.IsWinStreakEventStage)
            match.Modals.ShowWinStreakEventModal(data.PreviousWinStreak, data.WinStreakReward, onClose);
        else if (data.WinStreakReward == null && SettingStore.GetBool("win_streak_ladder_only_when_it_pays"))
            // This rung has been paid already, and the stage's card shows the streak.
            onClose();
        else
            match.Modals.ShowWinStreakModal(
                new(
                    WinStreakStore.GetAllRewards(),
                    data.CurrentWinStreak,
                    user.HighestWinStreakRewardGranted,
                    user.WinStreakExpiry,
                    Animate: true,
                    GrantReward: data.WinStreakReward != null
                ),
                onClose
            );
    }

    /// <summary>
    /// A reward paid now is logged with its quantity. Outside events, a rung that has a reward but
    /// paid nothing this time is logged with quantity 0, and a streak without a rung logs nothing.
    /// </summary>
    static void LogReward(FinalResultsData data)
    {
        var inEvent = data.Stage.IsWinStreakEventStage;
        var streak = inEvent ? data.Stage.Stats.WinLossStreak : data.CurrentWinStreak;
        if (data.WinStreakReward is { } granted)
            BrindlexLogger.WinStreakRewardsGiven(data.Stage, streak, granted.RewardReference, granted.Quantity);
        else if (!inEvent && WinStreakStore.GetRewardForTier(streak) is { } earlier)
            BrindlexLogger.WinStreakRewardsGiven(data.Stage, streak, earlier.RewardReference, 0);
    }
}
