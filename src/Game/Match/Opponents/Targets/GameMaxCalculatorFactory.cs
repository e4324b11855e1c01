/*
 * Chooses the calculator by the length of the second round: no questions there means a match of
 * one round, whose values and limits are passed on singly.
 */
namespace Brindlex.Match;

public static class GameMaxCalculatorFactory
{
    public static IGameMaxCalculator Get(GameplaySettings settings)
    {
        var ai = AISettings.Get(settings);
        return settings.DoubleBrindlexRoundQuestions != 0
            ? new RegularGameMaxCalculator(ai, settings)
            : new TurboGameMaxCalculator(
                settings.BrindlexRoundQuestionValues,
                ai.MaxPointDoublers,
                settings.BrindlexRoundQuestions,
                ai.LastQuestionForDailyDouble
            );
    }
}
