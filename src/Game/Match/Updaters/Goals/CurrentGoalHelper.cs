/*
 * Feeds match and lobby actions into the daily and weekly goals of PlayerGoalStore.
 * RecordPendingProgressIfApplicable leaves progress pending on the goals;
 * ApplyPendingProgressIfApplicable makes it count, awards achievements for a completion and
 * reports to a callback. ApplyProgressImmediately does both in one call. Completing a goal applies
 * progress to the goals that count completions, so applying can lead back into itself. The class
 * keeps no state of its own, and the order of recording, applying and resetting rests with the
 * caller.
 */
namespace Brindlex.Match;

/// <summary>Turns what the player does into progress on the current goals: pending during a match, at once in the lobby.</summary>
public static class CurrentGoalHelper
{
    /// <summary>
    /// Passed in place of a step to end a run; no real count of progress equals it. It must not be
    /// negated or given to Math.Abs, because int.MinValue has no positive counterpart.
    /// </summary>
    const int StreakBreak = int.MinValue;

    public readonly record struct ApplyProgressResult(int ProgressApplied, bool JustCompletedGoal, PlayerGoal Goal);

    static DailyGoalGroup Daily => PlayerGoalStore.DailyGoals;
    static WeeklyGoalGroup Weekly => PlayerGoalStore.WeeklyGoals;

    /// <summary>Renews the sets that have expired, and tells whether one was.</summary>
    public static bool UpdateCurrentGoalsAndLog(User user, bool updateSubscribers)
    {
        // The ends are logged before UpdateGoals renews the sets, while the expired goals can
        // still be read.
        if (Daily.AreExpired)
            Daily.Goals.ForEach(LogGoalEnded);
        if (Weekly.AreExpired)
            Weekly.Goals.ForEach(LogGoalEnded);
        // Must be taken before the update, as afterwards a new weekly set looks like one that was
        // already running. An empty set does not count as current.
        var weeklyWasCurrent = !Weekly.AreExpired && Weekly.Goals.Count > 0;
        if (!PlayerGoalStore.UpdateGoals(user, updateSubscribers))
            return false;

        Daily.Goals.ForEach(LogGoalReceived);
        // A weekly set that was already running is neither logged as received nor counted as new:
        // with 3 daily goals and such a set, the counts below become 3 and 0.
        if (!weeklyWasCurrent)
            Weekly.Goals.ForEach(LogGoalReceived);
        GoalsModalNotification.NewDailyGoalsCount = Daily.Goals.Count;
        GoalsModalNotification.NewWeeklyGoalsCount = weeklyWasCurrent ? 0 : Weekly.Goals.Count;
        GoalsModalNotification.UpdatePlayerPrefsClubGoalsEndTime();
        return true;
    }

    public static void RecordPendingProgressIfApplicable(
        string goalType,
        int progressDiff = 1,
        string? progressRef = ""
    )
    {
        // Nothing is filtered here. Each goal is handed the type and the reference and has to tell
        // for itself whether they concern it.
        foreach (var goal in PlayerGoalStore.CurrentGoals)
            goal.RecordPendingProgress(goalType, progressDiff, progressRef);
    }

    public static void ResetPendingProgressIfApplicable() => Daily.Goals.ForEach(goal => goal.ResetPendingProgress());

    public static void ApplyProgressImmediately(
        string goalType,
        Action<ApplyProgressResult>? onProgress,
        int progress = 1
    )
    {
        // A row without a definition has no type to match and is left out.
        foreach (var goal in PlayerGoalStore.CurrentGoals.Filter(goal => goal.Goal?.Type == goalType))
        {
            // The goal gets its own reference back, so a goal tied to one stage or item is not
            // held back by a mismatch.
            goal.RecordPendingProgress(goalType, progress, goal.ProgressReference);
            ApplyPendingProgressIfApplicable(goal, onProgress);
        }
    }

    /// <summary>A goal that completes moves the meta goal, which is therefore reported first.</summary>
    public static void ApplyPendingProgressIfApplicable(PlayerGoal? goal, Action<ApplyProgressResult>? onProgress)
    {
        if (goal == null)
            return;
        // Read before and after applying, so the awards go only to the call that completes the
        // goal, not to later ones.
        var wasComplete = goal.ProgressCompleted;
        var applied = goal.ApplyPendingProgress();
        var justCompleted = !wasComplete && goal.ProgressCompleted;
        if (justCompleted && goal.Goal is { } definition)
        {
            AchievementHelper.AddProgress($"goal_{definition.Type}_complete", 1);
            if (definition.Interval == GoalInterval.Weekly)
                AchievementHelper.AddProgress("weekly_goal_complete", 1);
            if (definition.Interval == GoalInterval.Daily)
                TieredAchievementUpdater.UpdateCompleteDailyGoals();
            // May come back to this method for a goal that counts completions. The chain ends
            // because a goal that is already complete is not newly completed again.
            RecordGoalCompleteIfApplicable(definition.Interval, onProgress);
        }
        // A step that applied nothing is not reported, so listeners hear only of actual changes.
        if (applied != 0)
            onProgress?.Invoke(new ApplyProgressResult(applied, justCompleted, goal));
    }

    /// <summary>
    /// Looks through all current goals for the type that counts completions of this interval. Any
    /// other interval does nothing.
    /// </summary>
    public static void RecordGoalCompleteIfApplicable(GoalInterval interval, Action<ApplyProgressResult>? onProgress)
    {
        if (interval == GoalInterval.Daily)
            ApplyProgressImmediately(GoalTypes.CompleteDailyGoal, onProgress);
        if (interval == GoalInterval.Weekly)
            ApplyProgressImmediately(GoalTypes.CompleteWeeklyGoal, onProgress);
    }

    // During a match

    public static void RecordClueResultIfApplicable(AnswerQuestionResult questionResult)
    {
        // A right answer feeds three goal types. A wrong one touches only the run of correct
        // clues, and only if ShouldClueStreakBreak is set, so other misses leave the run standing.
        if (questionResult.Correct)
        {
            RecordPendingProgressIfApplicable(GoalTypes.CorrectClues);
            RecordPendingProgressIfApplicable(GoalTypes.CorrectCluesInRow);
            RecordPendingProgressIfApplicable(GoalTypes.CorrectCategoryClues, 1, questionResult.Question.Subject);
        }
        else if (questionResult.ShouldClueStreakBreak)
            RecordPendingProgressIfApplicable(GoalTypes.CorrectCluesInRow, StreakBreak);
    }

    public static void RecordDailyDoubleResultIfApplicable(AnswerQuestionResult questionResult)
    {
        if (!questionResult.WasDailyDouble)
            return;
        // The size of the wager counts, not the outcome: a change of -500 adds 500. Both types
        // receive the same figure, so any difference in how they add up lies in the goal.
        RecordPendingProgressIfApplicable(
            GoalTypes.DailyDoubleWagerAmount,
            Math.Abs(questionResult.PotentialScoreChange)
        );
        RecordPendingProgressIfApplicable(
            GoalTypes.DailyDoubleWagerTotal,
            Math.Abs(questionResult.PotentialScoreChange)
        );
    }

    public static void RecordFinalBrindlexResultIfApplicable(AnswerQuestionResult questionResult)
    {
        if (!questionResult.WasFinalBrindlex)
            return;
        // As with the daily double, a lost wager counts in full: -1200 is recorded as 1200.
        RecordPendingProgressIfApplicable(GoalTypes.FinalWagerAmount, Math.Abs(questionResult.PotentialScoreChange));
        RecordPendingProgressIfApplicable(GoalTypes.FinalWagerTotal, Math.Abs(questionResult.PotentialScoreChange));
    }

    public static void RecordUsePowerUpIfApplicable(string powerupReference)
    {
        // Any power-up moves the general goal; the second call carries the reference, so that a
        // goal for one power-up can pick it out.
        RecordPendingProgressIfApplicable(GoalTypes.UsePowerUps);
        RecordPendingProgressIfApplicable(GoalTypes.UseSpecificPowerUp, 1, powerupReference);
    }

    public static void RecordReachedFinalBrindlexIfApplicable(Logic model)
    {
        // Has no effect in earlier rounds. Each call during the final adds 1, so it should be made
        // once per match.
        if (model.InFinalBrindlex)
            RecordPendingProgressIfApplicable(GoalTypes.ReachFinal);
    }

    // At the end of a match

    public static void RecordAttemptAtGoalIfApplicable()
    {
        // Goes to the daily group itself and not to its goals as pending progress. With no daily
        // goals, the match is not counted.
        if (Daily.Goals.Count > 0)
            Daily.RecordGamePlayed();
    }

    public static void RecordHighScoreIfApplicable(int score)
    {
        // Wrong answers are deducted, so a match can end at zero or below; such a score is not
        // recorded.
        if (score > 0)
            RecordPendingProgressIfApplicable(GoalTypes.HighScore, score);
    }

    public static void RecordWinZdIfApplicable(Rewards? rewards)
    {
        // The total is capped at the range of an int instead of wrapping round: 3,000,000,000 is
        // recorded as 2,147,483,647. Null rewards fail the pattern and record nothing.
        if (rewards is { TotalSoftCurrencyGranted: > 0 })
            RecordPendingProgressIfApplicable(GoalTypes.WinZd, int.CreateSaturating(rewards.TotalSoftCurrencyGranted));
    }

    public static void RecordCollectGemsIfApplicable(Rewards? rewards)
    {
        if (rewards == null)
            return;
        var granted = rewards.CollectiblesGranted.GetQuantityByCollectible();
        RecordPendingProgressIfApplicable(GoalTypes.CollectGems, granted.TotalQuantity());
        // After the overall total, each known collectible is recorded under its own reference: 3
        // of one and 2 of another give 5 above, then 3 and 2 here.
        foreach (var reference in CollectibleStore.AllKeys())
            RecordPendingProgressIfApplicable(
                GoalTypes.CollectSpecificGems,
                granted.TotalQuantity(reference),
                reference
            );
    }

    public static void RecordGameCompleteIfApplicable(Stage stage)
    {
        // Takes no account of the result, so a lost match counts as well.
        RecordPendingProgressIfApplicable(GoalTypes.GameCompletion);
        RecordPendingProgressIfApplicable(GoalTypes.HusGameCompletion, 1, stage.Reference);
    }

    public static void RecordGameResultIfApplicable(Logic model, Stage stage, User user)
    {
        var won = model.PlayerWon();
        if (won)
        {
            RecordPendingProgressIfApplicable(GoalTypes.WinGames);
            RecordPendingProgressIfApplicable(GoalTypes.WinHusGames, 1, stage.Reference);
        }
        // The runs are updated after every match, by 1 for a win and by the break marker for a
        // loss, whereas the plain win goals above move only on a win. The last call names the
        // stage, so a run tied to another stage can be told apart.
        RecordPendingProgressIfApplicable(GoalTypes.WinGamesInRow, won ? 1 : StreakBreak);
        RecordPendingProgressIfApplicable(GoalTypes.WinHusGamesInRow, won ? 1 : StreakBreak, stage.Reference);
    }

    public static void RecordSendChallengeIfApplicable() => RecordPendingProgressIfApplicable(GoalTypes.SendChallenge);

    public static void RecordPlayTournamentGamesIfApplicable() =>
        RecordPendingProgressIfApplicable(GoalTypes.PlayTournamentGames);

    // In the lobby

    public static void RecordClubCreateIfApplicable() => RecordPendingProgressIfApplicable(GoalTypes.ClubCreate);

    /// <summary>
    /// Only leaves progress pending, like club creation and the Facebook sign-in; it counts once
    /// ApplyPendingProgressIfApplicable has run for the goal.
    /// </summary>
    public static void RecordClubJoinIfApplicable() => RecordPendingProgressIfApplicable(GoalTypes.ClubJoin);

    public static void RecordFacebookSigninIfApplicable() =>
        RecordPendingProgressIfApplicable(GoalTypes.FacebookSignIn);

    /// <summary>
    /// Applied on the spot, so the callback has run by the time this returns.
    /// </summary>
    public static void RecordBankCollectedIfApplicable(Action<ApplyProgressResult>? onProgress) =>
        ApplyProgressImmediately(GoalTypes.CollectBank, onProgress);

    /// <summary>Leaving a match early breaks the streaks as a loss does.</summary>
    public static void ResetGoalStreaksIfApplicable(bool wasHUSgame)
    {
        RecordPendingProgressIfApplicable(GoalTypes.CorrectCluesInRow, StreakBreak);
        RecordPendingProgressIfApplicable(GoalTypes.WinGamesInRow, StreakBreak);
        // The run in this mode is tied to a stage. None is passed in, so the user's highest
        // unlocked stage serves as the reference.
        if (wasHUSgame)
            RecordPendingProgressIfApplicable(
                GoalTypes.WinHusGamesInRow,
                StreakBreak,
                Vesker.User.HighestUnlockedStage.Reference
            );
    }

    // Analytics

    public static void LogGoalReceived(PlayerGoal row) => row.LogReceived();

    public static void LogGoalEnded(PlayerGoal row)
    {
        // Without a definition there is no reference or start date to report, so the row is
        // skipped.
        if (row.Goal is not { } goal)
            return;
        BrindlexLogger.GoalEnd(
            goal.LoggingReference(),
            goal.StartDateString(),
            row.ProgressRequirement,
            (int)goal.Difficulty,
            row.Progress,
            Daily.StageReference
        );
    }

    /// <summary>
    /// Takes the result that the apply methods pass to their callback.
    /// </summary>
    public static void LogAppliedProgress(ApplyProgressResult result)
    {
        if (result.Goal.Goal is not { } goal)
            return;
        var reference = goal.LoggingReference();
        var start = goal.StartDateString();
        var requirement = result.Goal.ProgressRequirement;
        BrindlexLogger.GoalProgress(
            reference,
            start,
            requirement,
            result.ProgressApplied,
            (int)goal.Difficulty,
            Daily.StageReference
        );
        // Sent in addition to the progress event, so the step that completes a goal yields both,
        // with the same reference, start and requirement.
        if (result.JustCompletedGoal)
            BrindlexLogger.GoalComplete(
                reference,
                start,
                requirement,
                (int)goal.Difficulty,
                Daily.GamesPlayed,
                Daily.StageReference
            );
    }
}
