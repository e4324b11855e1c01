/*
 * Passes both requests to the goal calculator. The stage opponent is built from streak and user
 * level, the control opponent from score bounds, with the AI settings and the maximum calculator
 * looked up here.
 */
namespace Brindlex.Match;

public sealed class DefaultRobotCreator : IRobotCreator
{
    public IRobot CreateAIForStage(Stage stage, GameplaySettings gameplaySettings, int winStreak, int userLevel) =>
        FullGameAIGoalCalculator.CreateAIForStage(stage, gameplaySettings, winStreak, userLevel);

    public IRobot CreateControlAI(GameplaySettings gameplaySettings, int minScore, int maxScore, int pointDoublers) =>
        FullGameAIGoalCalculator.CreateAI(
            gameplaySettings,
            AISettings.Get(gameplaySettings),
            GameMaxCalculatorFactory.Get(gameplaySettings),
            minScore,
            maxScore,
            pointDoublers
        );
}
