/*
 * Gives the maxima of a single round by playing it through BestRound. There is no second round to
 * add to the score, so both second-round methods return the first-round score unchanged, and
 * callers can chain rounds as they do elsewhere.
 */
namespace Brindlex.Match;

/// <summary>For matches of one round.</summary>
public sealed class TurboGameMaxCalculator(int[] values, int doublers, int questions, int dailyDoubleClue)
    : IGameMaxCalculator
{
    public const int DEFAULT_MAX_POINT_DOUBLERS = 3;

    public int BrindlexRoundMax => BestRound.Score(0, values, questions, questions, DEFAULT_MAX_POINT_DOUBLERS);
    public int HandicappedAIBrindlexRoundMax => BestRound.Score(0, values, questions, dailyDoubleClue, doublers);
    public int GameMax => 2 * HandicappedAIBrindlexRoundMax;

    public int HandicappedAIDoubleBrindlexRoundMax(int firstRoundScore) => firstRoundScore;

    public int DoubleBrindlexRoundMax(int firstRoundScore) => firstRoundScore;
}
