/*
 * Carries the match's model, stage, theme and callbacks into QuestionController.Initialize, which
 * keeps them for the clues that follow.
 */
namespace Brindlex.MatchScene;

/// <summary>What the clue screen needs of its match.</summary>
public sealed record QuestionControllerData
{
    public required Logic Model { get; init; }
    /// <summary>
    /// Read during Initialize for its logger and for whether power-ups may be bought, and not kept
    /// itself.
    /// </summary>
    public required IMode Mode { get; init; }
    public required IGameWagerTransformer WagerTransformer { get; init; }
    /// <summary>
    /// Must be given but may be null, which leaves the power-ups unlocked.
    /// </summary>
    public required Stage? Stage { get; init; }
    public required IGameTheme Theme { get; init; }
    public required Func<Answer, AnswerQuestionResult> AnswerAction { get; init; }
    public required Action TimeoutAction { get; init; }
    public required Func<GamePowerUp, int, bool> PowerUpAction { get; init; }
    public required Action PassAction { get; init; }
    public required Action<QuestionRetryModalData> RetryPromptAction { get; init; }
    public required Action<Answer> RetryAction { get; init; }
}
