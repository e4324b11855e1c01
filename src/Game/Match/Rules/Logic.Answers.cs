/*
 * Scores the open clue and closes it. Answer, time-out and pass share one path: a snapshot of the
 * clue, scoring by the current round, the record, the subscribers, then DoOnQuestionEnd, which
 * resets the power-ups and may end the match. A wrong answer under double chance stops before the
 * record and leaves the clue open. The selection is not cleared here, so it has to be cleared
 * before another clue on the board can be chosen.
 */
namespace Brindlex.Match;

/// <summary>What the human does with the open clue: an answer, a time-out, a pass or a retry.</summary>
public sealed partial class Logic
{
    /// <summary>
    /// Stays set until the next clue is selected on the board, and blocks passing until then.
    /// </summary>
    bool hasTimedOut;

    public bool IsDailyDoubleRetryAvailable { get; set; }
    public bool IsFinalBrindlexRetryAvailable { get; set; }

    /// <summary>A wrong answer left the clue open for another.</summary>
    public bool WaitingForNewAnswer { get; private set; }

    public int IndexOfLastAnswerSelected { get; private set; } = -1;

    public bool CanPass => !Settings.PlayersCantLosePoints && !InWageredClue && !hasTimedOut;

    public bool IsRetryAvailableForCurrentQuestion =>
        InDailyDoubleMode && IsDailyDoubleRetryAvailable || InFinalBrindlex && IsFinalBrindlexRetryAvailable;

    /// <summary>
    /// Answer, time-out and pass read this before they score, so without an open clue they throw
    /// and the score stays as it was.
    /// </summary>
    internal Question OpenQuestion => SelectedQuestion ?? throw new InvalidGameActionException("No clue is open.");

    public AnswerQuestionResult AnswerQuestion(Answer answer)
    {
        // Held in a local so that the index can still be found at the end if a subscriber clears
        // the selection.
        var question = OpenQuestion;
        var doubleChance = PowerUpPool.HasPowerUp(PowerUpType.DoubleChance);
        var result = ResultOfOpenClue(answer.Correct ? AnswerState.Correct : AnswerState.Wrong);
        result.PotentialScoreChange = currentRound.AnswerQuestion(
            answer,
            wait: doubleChance,
            noPenalty: PowerUpPool.HasPowerUp(PowerUpType.NoPenalty),
            doubler: PowerUpPool.HasPowerUp(PowerUpType.QuestionPriceDoubler)
        );
        CurrentPlayer.AddToWinnings(result);

        if (result.Correct)
            Notify(subscriber => subscriber.AnswerCompleteBeforeResetForNextClue(this, result));
        var staysOpen = !result.Correct && doubleChance;
        if (staysOpen)
            WaitForNewAnswer(answer);
        else
            Record(result.AnswerState);
        // Told before DoOnQuestionEnd, while daily double mode and the active power-ups can still
        // be read, and before any EndGame.
        Notify(subscriber => subscriber.AnswerComplete(this, result));
        if (!staysOpen)
            DoOnQuestionEnd();

        IndexOfLastAnswerSelected = question.Answers.IndexOf(answer);
        return result;
    }

    public AnswerQuestionResult AnswerQuestionTimeout()
    {
        var result = ResultOfOpenClue(AnswerState.TimeOut);
        hasTimedOut = true;
        result.PotentialScoreChange = currentRound.AnswerQuestionTimeout();
        // The record knows a time-out only as wrong on a wager or as a pass elsewhere, though the
        // result says TimeOut. This must run before DoOnQuestionEnd, which ends daily double mode.
        Record(InWageredClue ? AnswerState.Wrong : AnswerState.Pass);
        CurrentPlayer.AddToWinnings(result);
        Notify(subscriber => subscriber.AnswerTimeout(this, result));
        DoOnQuestionEnd();
        CurrentPlayer.ResetPreviousWinnings();
        return result;
    }

    public AnswerQuestionResult PassQuestion()
    {
        var result = ResultOfOpenClue(AnswerState.Pass);
        currentRound.PassQuestion();
        Record(AnswerState.Pass);
        Notify(subscriber => subscriber.AnswerPass(this, result));
        DoOnQuestionEnd();
        CurrentPlayer.ResetPreviousWinnings();
        return result;
    }

    /// <summary>Takes the wrong answer off the screen instead of scoring it.</summary>
    public AnswerQuestionResult RetryQuestion(Answer answer)
    {
        WaitForNewAnswer(answer);
        IndexOfLastAnswerSelected = OpenQuestion.Answers.IndexOf(answer);
        return new AnswerQuestionResult
        {
            Category = SelectedCategory!,
            Question = OpenQuestion,
            WillRetry = true,
            WasDailyDouble = InDailyDoubleMode,
            WasFinalBrindlex = InFinalBrindlex,
        };
    }

    /// <summary>
    /// With null only the flag is set, and nothing is hidden. Under double chance the pool's
    /// handler deals with the wrong answer, if there is one. DoOnQuestionEnd clears the flag.
    /// </summary>
    public void WaitForNewAnswer(Answer? answer)
    {
        WaitingForNewAnswer = true;
        if (answer == null)
            return;
        if (PowerUpPool.HasPowerUp(PowerUpType.DoubleChance))
            PowerUpPool.HandleDoubleChance?.Invoke(answer);
        else
            OpenQuestion.HideAnswer(Answer.HideReasons.Retry, answer);
    }

    /// <summary>To be read before scoring, which moves the clue counter and the highest wager.</summary>
    AnswerQuestionResult ResultOfOpenClue(AnswerState state) =>
        new()
        {
            Category = SelectedCategory!,
            Question = OpenQuestion,
            AnswerState = state,
            PowerUpsUsed = PowerUpPool.GetActiveType(),
            QuestionNumber = CurrentQuestionNumber,
            WasDailyDouble = InDailyDoubleMode,
            WasFinalBrindlex = InFinalBrindlex,
            MaxedOutWager = CurrentWager >= MaxWager,
        };

    /// <summary>
    /// Call it after scoring, which has moved the counter: for the fourth clue it goes from 3 to 4,
    /// and the key 4 matches the QuestionNumber taken beforehand as 3 + 1.
    /// </summary>
    void Record(AnswerState state) =>
        RoundRecords[CurrentRoundType].QuestionNumberStates[currentRound.QuestionsAnswered] = state;
}
