/*
 * Drives computer opponents through all the rounds of a match without a human player and checks
 * that they finish on the goal they were given. FinalScore is the shared loop: it asks the robot
 * for each move and lets the settings turn it into the next score. The remaining tests check
 * single wagers and the highest possible round.
 */
using Brindlex.Match;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class OpponentTests : RulesTest
{
    [Theory]
    [InlineData(false, 2000)]
    [InlineData(false, 5000)]
    [InlineData(false, 9000)]
    [InlineData(true, 2000)]
    [InlineData(true, 4000)]
    public void AnOpponentEndsOnItsGoal(bool speed, int goal)
    {
        var settings = speed
            ? GameplaySettingsFactory.GetSpeedBrindlex(false, false)
            : GameplaySettingsFactory.GetRegularBrindlex(false, false);
        IRobotCreator creator = speed ? new SpeedBrindlexRobotCreator() : new DefaultRobotCreator();
        // Forty runs for each goal, alternating between no point doubler and one, must all land
        // exactly on the goal.
        for (var i = 0; i < 40; i++)
            Assert.Equal(
                goal,
                FinalScore(creator.CreateControlAI(settings, goal, goal, pointDoublers: i % 2), settings)
            );
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheOpponentsOfTheFirstMatchReachTheirFixedGoals()
    {
        var settings = GameplaySettingsFactory.Get(StageStore.LastUnlockedStage(1), false);
        var creator = new FTUERobotCreator();
        for (var i = 0; i < 40; i++)
            foreach (
                var robot in new[]
                {
                    creator.CreateAIForStage(null!, settings, 0, 1),
                    creator.CreateControlAI(settings, 0, 0, 0),
                }
            )
                Assert.Equal(robot.Goal, FinalScore(robot, settings));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AFinalWagerOfLessThanOneStepDoesNotFail()
    {
        Assert.Equal(
            200,
            GoalBasedAI.FinalWager(goal: 3000, current: 2100, highestEnemyAmount: 1000).PotentialScoreChange
        );
        // A score of 100 with no question values must give a wager of 0 and not an exception.
        Assert.Equal(0, new RandomAI().DoMove(Logic.RoundType.FinalBrindlex, 100, [], 1, 0).PotentialScoreChange);
    }

    [Fact]
    public void TheBestRoundTakesTheHighestValuesAndDoublesLast()
    {
        var settings = GameplaySettingsFactory.GetRegularBrindlex(false, false);
        Assert.Equal(4400, GameMaxCalculatorFactory.Get(settings).BrindlexRoundMax);
    }

    static int FinalScore(IRobot robot, GameplaySettings settings)
    {
        // Indexed by the round's numeric value, so the order must match the enum; the final has no
        // values on offer.
        int[][] values = [Stage.QUESTION_VALUES, Stage.DOUBLE_QUESTION_VALUES, []];
        var score = 0;
        foreach (var round in Logic.GameRounds)
            for (var left = settings.GetNumberOfQuestions(round); left > 0; left--)
                score = settings.GetNewPlayerScore(
                    score,
                    robot.DoMove(round, score, values[(int)round], left, highestEnemyAmount: score)
                );
        return score;
    }
}
