/*
 * Gives each of the two clue rounds its own RoundAI, and DoMove picks the one that fits the round
 * type. Each planner keeps its own count of clues, doublers and daily double. The second draws its
 * trend line from the first round's goal, not from the score really reached. FinalWager covers the
 * last round and is static so that the speed opponent can use it too.
 */
namespace Brindlex.Match;

/// <summary>An opponent with a goal for each of two rounds and a final wager that lands on its final goal.</summary>
public sealed class GoalBasedAI : IRobot
{
    readonly RoundAI brindlexRound,
        doubleBrindlexRound;

    public GoalBasedAI(
        int goal,
        int firstRoundGoal,
        int secondRoundGoal,
        GameplaySettings gameplaySettings,
        AISettings aiSettings,
        int maxPointDoublers,
        int pointDoublersGiven
    )
    {
        Goal = goal;
        // With a second round the first planner's maximum is 0, which keeps the doublers for
        // later; without one it gets them all. The given doublers need no such case, because
        // RoundAI caps them at the maximum.
        var firstRoundDoublers = gameplaySettings.DoubleBrindlexRoundQuestions == 0 ? maxPointDoublers : 0;
        brindlexRound = new RoundAI(
            aiSettings,
            gameplaySettings,
            0,
            firstRoundGoal,
            gameplaySettings.BrindlexRoundQuestions,
            AIMoves.Default,
            usedDailyDouble: false,
            firstRoundDoublers,
            pointDoublersGiven
        );
        doubleBrindlexRound = new RoundAI(
            aiSettings,
            gameplaySettings,
            firstRoundGoal,
            secondRoundGoal,
            gameplaySettings.DoubleBrindlexRoundQuestions,
            AIMoves.Default,
            usedDailyDouble: false,
            maxPointDoublers,
            pointDoublersGiven
        );
    }

    public int Goal { get; }
    public string LoggingType => "ai";

    public RoundAIMove DoMove(
        Logic.RoundType roundType,
        int currentAmount,
        int[] questionValues,
        int numMovesRemaining,
        int highestEnemyAmount
    ) =>
        roundType switch
        {
            Logic.RoundType.Brindlex => brindlexRound.DoMove(currentAmount, questionValues, numMovesRemaining),
            Logic.RoundType.DoubleBrindlex => doubleBrindlexRound.DoMove(
                currentAmount,
                questionValues,
                numMovesRemaining
            ),
            Logic.RoundType.FinalBrindlex => FinalWager(Goal, currentAmount, highestEnemyAmount),
            _ => throw new InvalidOperationException("Invalid round type."),
        };

    /// <summary>An opponent that nobody can catch forgets its goal and wagers only what it can spare.</summary>
    public static RoundAIMove FinalWager(int goal, int current, int highestEnemyAmount)
    {
        // The best enemy can at most double its score: against 500, a score of 1300 has 300 to
        // spare above 1000.
        var spare = current - 2 * highestEnemyAmount;
        if (spare > 0)
        {
            var increment = SettingStore.GetInt("wager_increment");
            var steps = spare / increment;
            // A spare of 300 with an increment of 100 makes 3 steps and bounds of −2 and 2, so a
            // loss is at most 200 and the lead holds.
            var drawn = steps == 0 ? 0 : Tollver.Rand.Next(1 - steps, steps - 1);
            // A draw of 0 becomes a gain of one increment, so this opponent doesn't wager nothing.
            return new RoundAIMove(increment * (drawn == 0 ? 1 : drawn));
        }
        // The change can't exceed the score: from 800 a goal of 1600 is allowed, but 1700 throws.
        // A negative score throws for any goal.
        if (Math.Abs(goal - current) > current)
            throw new GoalAIException("Could not reach the goal after final brindlex.");
        return new RoundAIMove(goal - current);
    }
}
