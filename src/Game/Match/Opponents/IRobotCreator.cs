namespace Brindlex.Match;

public interface IRobotCreator
{
    /// <summary>The main opponent, as strong as the player's record on the stage calls for.</summary>
    IRobot CreateAIForStage(Stage stage, GameplaySettings gameplaySettings, int winStreak, int userLevel);

    /// <summary>A further opponent, whose final score is drawn between the bounds.</summary>
    IRobot CreateControlAI(GameplaySettings gameplaySettings, int minScore, int maxScore, int pointDoublers);
}
