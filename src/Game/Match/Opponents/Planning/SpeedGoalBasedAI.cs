/*
 * Runs two RoundAI planners through one round: the first for its own share of clues, the second
 * for the rest. The switch happens once and tells the second which clues are left. Without a first
 * planner the second plays from the start.
 */
namespace Brindlex.Match;

/// <summary>The opponent of a speed match. It plans the one long round in two parts, which keeps each search small.</summary>
public sealed class SpeedGoalBasedAI(
    int goal,
    int partOneQuestions,
    AIMoves partOneInitialMovesAllowed,
    RoundAI? firstBrindlexRound,
    RoundAI secondBrindlexRound
) : IRobot
{
    bool secondRoundStarted;

    public int Goal => goal;
    public string LoggingType => "ai";

    public RoundAIMove DoMove(
        Logic.RoundType roundType,
        int currentAmount,
        int[] questionValues,
        int numMovesRemaining,
        int highestEnemyAmount
    )
    {
        if (roundType == Logic.RoundType.FinalBrindlex)
            return GoalBasedAI.FinalWager(goal, currentAmount, highestEnemyAmount);
        if (roundType != Logic.RoundType.Brindlex)
            throw new InvalidOperationException("Invalid round type.");
        if (firstBrindlexRound != null && !secondRoundStarted)
        {
            // The first planner sees only its own share as moves left, this clue included, so it
            // aims to reach its goal by the switch.
            if (partOneQuestions > 0)
                return firstBrindlexRound.DoMove(currentAmount, questionValues, partOneQuestions--);
            secondBrindlexRound.RemainingQuestions = new AIMoves(Unused(0), Unused(1), Unused(2));
            secondRoundStarted = true;
        }
        return secondBrindlexRound.DoMove(currentAmount, questionValues, numMovesRemaining);

        // If there are 6 clues per value and part one was allowed 4 and has 1 left, it used 3, so
        // 6 + 1 − 4 = 3 remain.
        int Unused(int index) =>
            GameplaySettings.QuestionsPerCategory
            + firstBrindlexRound.RemainingQuestions[index]
            - partOneInitialMovesAllowed[index];
    }
}
