namespace Brindlex.Match;

/// <summary>One move of one opponent.</summary>
/// <param name="RemainingQuestions">What a planning robot may still take after this move.</param>
public record struct RoundAIMove(
    int PotentialScoreChange,
    bool WasDailyDouble = false,
    bool UsedPointDoubler = false,
    AIMoves RemainingQuestions = default,
    bool WasFinalBrindlex = false
) : IGamePlayerMoveResult
{
    public bool Passed { get; private init; }

    public readonly int ScoreChangeBeforeMultipliers => Math.Abs(PotentialScoreChange) / (UsedPointDoubler ? 2 : 1);

    public static RoundAIMove Pass(AIMoves remainingQuestions = default) =>
        new(0, RemainingQuestions: remainingQuestions) { Passed = true };
}
