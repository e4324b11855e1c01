/*
 * Gathers an outcome in one field, which each step replaces with a changed copy before it returns
 * the builder, so that calls can be chained. Steps may come in any order, and a repeated step
 * overwrites its earlier value. Build returns what has been gathered so far and resets nothing, so
 * a builder that is used again carries on from the previous outcome.
 */
namespace Brindlex.Match;

/// <summary>Puts a clue's outcome together step by step. What is left out is empty, 0 or false.</summary>
public sealed class AnswerQuestionResultBuilder
{
    AnswerQuestionResult result;

    public AnswerQuestionResultBuilder State(Logic.AnswerState value) => Set(result with { AnswerState = value });

    public AnswerQuestionResultBuilder Category(Category value) => Set(result with { Category = value });

    public AnswerQuestionResultBuilder Question(Question value) => Set(result with { Question = value });

    public AnswerQuestionResultBuilder PowerUpUsed(List<PowerUpType> value) =>
        Set(result with { PowerUpsUsed = value });

    public AnswerQuestionResultBuilder MaxedOutWager(bool value) => Set(result with { MaxedOutWager = value });

    public AnswerQuestionResultBuilder WasDailyDouble(bool value) => Set(result with { WasDailyDouble = value });

    public AnswerQuestionResultBuilder WasFinalBrindlex(bool value) => Set(result with { WasFinalBrindlex = value });

    public AnswerQuestionResultBuilder WillRetry(bool value) => Set(result with { WillRetry = value });

    public AnswerQuestionResultBuilder QuestionNumber(int value) => Set(result with { QuestionNumber = value });

    /// <summary>
    /// Fills PotentialScoreChange, whose name differs from that of the step.
    /// </summary>
    public AnswerQuestionResultBuilder ScoreChange(int value) => Set(result with { PotentialScoreChange = value });

    public AnswerQuestionResultBuilder WasThemedQuestion(bool value) => Set(result with { WasThemedQuestion = value });

    public AnswerQuestionResult Build() => result;

    /// <summary>
    /// Returns this same builder, not a new one, so two chains begun from it share their values.
    /// </summary>
    AnswerQuestionResultBuilder Set(AnswerQuestionResult next)
    {
        result = next;
        return this;
    }
}
