namespace Brindlex.Match;

/// <summary>The outcome of one clue for the human.</summary>
public record struct AnswerQuestionResult : IGamePlayerMoveResult
{
    public Category Category { get; set; }
    public Question Question { get; set; }
    public Logic.AnswerState AnswerState { get; set; }

    /// <summary>Holds <see cref="PowerUpType.None"/> alone for a clue played without any; is empty for a retry.</summary>
    public List<PowerUpType> PowerUpsUsed
    {
        readonly get => field ?? [];
        set;
    }

    public int PotentialScoreChange { get; set; }
    public bool WasDailyDouble { get; set; }
    public bool WasFinalBrindlex { get; set; }
    public int QuestionNumber { get; set; }
    public bool WasThemedQuestion { get; set; }
    public bool WillRetry { get; set; }
    public bool MaxedOutWager { get; set; }

    public readonly bool Correct => AnswerState == Logic.AnswerState.Correct;
    public readonly bool WrongAnswerChosen => AnswerState == Logic.AnswerState.Wrong;
    public readonly bool ShouldClueStreakBreak =>
        WrongAnswerChosen ? !PowerUpsUsed.Contains(PowerUpType.DoubleChance) : !Correct;
}
