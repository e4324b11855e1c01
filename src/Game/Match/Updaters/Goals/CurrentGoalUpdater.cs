/*
 * Collects what the player does in a match as pending goal progress through CurrentGoalHelper, and
 * applies it to the current goals at the end. Each handler refreshes the goals before it records,
 * so that nothing is counted for a goal that has just expired. Answers, time-outs and passes all
 * go through RecordClue. Subclasses override RecordEndGameGoalProgress to add what their mode
 * counts.
 */
namespace Brindlex.Match;

/// <summary>Feeds a match into the daily and weekly goals. Their progress stays pending until the match ends.</summary>
public class CurrentGoalUpdater : DefaultModelSubscriber
{
    readonly Rewards? rewards;

    public CurrentGoalUpdater(User user, Rewards? rewards)
    {
        User = user;
        this.rewards = rewards;
        // The refresh comes before the reset, so that the reset meets the goals this match will
        // count towards.
        RefreshGoals();
        CurrentGoalHelper.ResetPendingProgressIfApplicable();
    }

    protected User User { get; }

    public override void UsePowerUp(Logic model, PowerUpType usedPowerUp)
    {
        RefreshGoals();
        CurrentGoalHelper.RecordUsePowerUpIfApplicable(usedPowerUp.ToString());
    }

    public override void AnswerComplete(Logic model, AnswerQuestionResult result) => RecordClue(result);

    public override void AnswerTimeout(Logic model, AnswerQuestionResult result) => RecordClue(result);

    public override void AnswerPass(Logic model, AnswerQuestionResult result) => RecordClue(result);

    public override void TransitionToNextRound(Logic model)
    {
        RefreshGoals();
        CurrentGoalHelper.RecordReachedFinalBrindlexIfApplicable(model);
    }

    public override void EndGame(Logic model)
    {
        RefreshGoals();
        // Must run before the loop, which applies what is pending by then. Progress recorded after
        // it would miss this match's end.
        RecordEndGameGoalProgress(model);
        foreach (var goal in PlayerGoalStore.CurrentGoals)
            CurrentGoalHelper.ApplyPendingProgressIfApplicable(goal, CurrentGoalHelper.LogAppliedProgress);
    }

    protected virtual void RecordEndGameGoalProgress(Logic model)
    {
        CurrentGoalHelper.RecordHighScoreIfApplicable(model.CurrentPlayer.TotalWinnings);
        // Without rewards the winnings and gem goals are skipped, while the high score and the
        // attempt are still recorded.
        if (rewards != null)
        {
            CurrentGoalHelper.RecordWinZdIfApplicable(rewards);
            CurrentGoalHelper.RecordCollectGemsIfApplicable(rewards);
        }
        CurrentGoalHelper.RecordAttemptAtGoalIfApplicable();
    }

    void RecordClue(AnswerQuestionResult result)
    {
        RefreshGoals();
        CurrentGoalHelper.RecordClueResultIfApplicable(result);
        CurrentGoalHelper.RecordDailyDoubleResultIfApplicable(result);
        CurrentGoalHelper.RecordFinalBrindlexResultIfApplicable(result);
    }

    // Goals can expire in the middle of a match.
    void RefreshGoals() => CurrentGoalHelper.UpdateCurrentGoalsAndLog(User, true);
}
