/*
 * Decides which steps belong to each moment of the results screen, and in what order. At hands out
 * the steps without running them, and the caller runs each with the match and a callback. The
 * steps written here look at the match's data, then either give the callback to a modal or call it
 * themselves. A step must do one or the other on each path, or whatever waits for it is never
 * told.
 */
namespace Brindlex.MatchScene;

/// <summary>Shows something, or nothing, and calls back when that is over. One that throws is reported and passed.</summary>
public delegate void AfterMatchStep(AfterMatch match, Action done);

/// <summary>All that follows a match besides the results screen's own animations. A feature's step lies in its own folder.</summary>
static class AfterMatchSteps
{
    /// <summary>
    /// The order of the yields is the order in which the steps are handed out. A moment without a
    /// case gives an empty sequence.
    /// </summary>
    public static IEnumerable<AfterMatchStep> At(ResultsMoment moment)
    {
        switch (moment)
        {
            case ResultsMoment.RewardsShown:
                yield return RoomSteps.ShowEventProgression;
                break;
            case ResultsMoment.CurrenciesLanded:
                yield return ShowLevelUpModalIfApplicable;
                yield return ShowReviewPromptIfApplicable;
                break;
            case ResultsMoment.RewardsPaid:
                yield return RewardGeneratorGrants.ShowAfterMatch;
                yield return ShowInGameQuestRewardModal;
                yield return CalendarModals.ShowShortDailyCalendarModalIfApplicable;
                break;
            case ResultsMoment.AdPauseOver:
                yield return WinStreakSteps.ShowApplicableWinStreakModal;
                yield return RankSteps.ShowRankChanges;
                break;
            case ResultsMoment.RewardsHidden:
                yield return RoomSteps.ShowLimitedTimeStageUnlockedModalIfApplicable;
                break;
            case ResultsMoment.HostReturned:
                yield return ShowDecorationReceivedModal;
                break;
            case ResultsMoment.ButtonsShown:
                yield return GoalSingleDisplay.ShowGoalProgress;
                break;
        }
    }

    static void ShowLevelUpModalIfApplicable(AfterMatch match, Action done)
    {
        if (match.Data.PlayerLevelUpData is { } levelUp)
            match.Modals.ShowLevelUpModal(levelUp, done);
        else
            done();
    }

    static void ShowReviewPromptIfApplicable(AfterMatch match, Action done)
    {
        var trigger = match.ReviewPromptTrigger;
        var earnedHere =
            trigger
            is ReviewPromptManager.ShowPromptTrigger.WinStreak
                or ReviewPromptManager.ShowPromptTrigger.HighScore;
        // Other triggers pass straight through. LevelUnlock is among them, since
        // FinalResultsController queues that prompt for the lobby.
        if (earnedHere && ReviewPromptManager.ReviewPromptEnabled())
            match.Modals.ShowReviewPromptModal(trigger, () => World.OpenLink(AppStore.ReviewResultsUrl), done);
        else
            done();
    }

    static void ShowInGameQuestRewardModal(AfterMatch match, Action done)
    {
        if (match.Data.InGameQuestData is { } quest)
            match.Modals.ShowInGameQuestRewardModal(quest, done);
        else
            done();
    }

    static void ShowDecorationReceivedModal(AfterMatch match, Action done)
    {
        // The limit itself is still allowed: with a setting of 2, two prize boxes let the
        // decoration show and three put it off.
        if (match.PrizeBoxes > SettingStore.GetInt("results.most_prize_boxes_before_decoration"))
        {
            // Put off before going on, so that the grant is dealt with by the time the next step
            // starts.
            PlayerItemStore.PutOffLastGrantedDecoration();
            done();
        }
        else
        {
            match.Modals.ShowDecorationReceivedModal(done);
        }
    }
}
