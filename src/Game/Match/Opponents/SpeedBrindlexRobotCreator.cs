/*
 * Connects the robot creator interface to the speed-round calculator. A stage opponent gets its
 * range from the stage's statistics, while a control opponent takes the caller's range and has its
 * settings and maxima looked up here.
 */
namespace Brindlex.Match;

public sealed class SpeedBrindlexRobotCreator : IRobotCreator
{
    public IRobot CreateAIForStage(Stage stage, GameplaySettings gameplaySettings, int winStreak, int userLevel) =>
        SpeedBrindlexGameAIGoalCalculator.CreateAIForStage(stage, gameplaySettings, winStreak, userLevel);

    public IRobot CreateControlAI(GameplaySettings gameplaySettings, int minScore, int maxScore, int pointDoublers) =>
        SpeedBrindlexGameAIGoalCalculator.CreateAI(
            gameplaySettings,
            AISettings.Get(gameplaySettings),
            GameMaxCalculatorFactory.Get(gameplaySettings),
            minScore,
            maxScore,
            pointDoublers
        );
}
