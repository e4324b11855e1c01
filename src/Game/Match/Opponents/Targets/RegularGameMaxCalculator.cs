/*
 * Finds the best scores by playing perfect rounds through BestRound, with the first round's score
 * as the start of the second. GameMax doubles the second result, as a full wager in the final
 * would. Nothing is stored, so each read plays the rounds again.
 */
namespace Brindlex.Match;

/// <summary>For matches of two rounds.</summary>
public sealed class RegularGameMaxCalculator(AISettings aiSettings, GameplaySettings settings) : IGameMaxCalculator
{
    public const int DEFAULT_BRINDLEX_ROUND_POINT_DOUBLERS = 0;
    public const int DEFAULT_DOUBLE_BRINDLEX_ROUND_POINT_DOUBLERS = 3;

    int Questions => settings.BrindlexRoundQuestions;

    public int BrindlexRoundMax => CalculateBrindlexRoundMax(Questions, DEFAULT_BRINDLEX_ROUND_POINT_DOUBLERS);
    /// <summary>
    /// An earlier daily double doubles less. With clues of 300 and 200, placing it last gives 1000,
    /// but placing it between them gives 800.
    /// </summary>
    public int HandicappedAIBrindlexRoundMax => CalculateBrindlexRoundMax(aiSettings.LastQuestionForDailyDouble, 0);
    public int GameMax => 2 * DoubleBrindlexRoundMax(BrindlexRoundMax);

    public int DoubleBrindlexRoundMax(int firstRoundScore) =>
        CalculateDoubleBrindlexRoundMax(firstRoundScore, Questions, DEFAULT_DOUBLE_BRINDLEX_ROUND_POINT_DOUBLERS);

    public int HandicappedAIDoubleBrindlexRoundMax(int firstRoundScore) =>
        CalculateDoubleBrindlexRoundMax(firstRoundScore, aiSettings.LastQuestionForDailyDouble, 0);

    public int CalculateBrindlexRoundMax(int dailyDoubleClue, int doublers) =>
        BestRound.Score(0, settings.BrindlexRoundQuestionValues, Questions, dailyDoubleClue, doublers);

    public int CalculateDoubleBrindlexRoundMax(int score, int dailyDoubleClue, int doublers) =>
        BestRound.Score(score, settings.DoubleBrindlexRoundQuestionValues, Questions, dailyDoubleClue, doublers);
}
