/*
 * Plans an opponent for a match whose one round is split in two, with the last six clues as the
 * second part. CreateAI draws the final goal, then the round goal, and walks back from that to the
 * score the first part must deliver. That score is both the first part's goal and the second
 * part's start, so the two RoundAI objects must be built from the same value.
 */
namespace Brindlex.Match;

/// <summary>Splits an opponent's final score into goals for the two parts of a speed round.</summary>
public static class SpeedBrindlexGameAIGoalCalculator
{
    /// <summary>The clues of the second part.</summary>
    public const int MAX_QUESTIONS_BEFORE_AI_BREAKS = 6;

    public static SpeedGoalBasedAI CreateAIForStage(
        Stage stage,
        GameplaySettings gameplaySettings,
        int winStreak,
        int userLevel
    )
    {
        var calculator = GameMaxCalculatorFactory.Get(gameplaySettings);
        var (low, _, high) = FullGameAIGoalCalculator.ScoreRangeForStage(
            calculator,
            stage,
            gameplaySettings,
            winStreak,
            userLevel
        );
        return CreateAI(
            gameplaySettings,
            AISettings.Get(gameplaySettings),
            calculator,
            low,
            high,
            FullGameAIGoalCalculator.DrawPointDoublers(userLevel)
        );
    }

    public static SpeedGoalBasedAI CreateAI(
        GameplaySettings settings,
        AISettings ai,
        IGameMaxCalculator calculator,
        int min,
        int max,
        int pointDoublersGiven
    )
    {
        var increment = ai.WagerIncrement;
        var roundMax = calculator.HandicappedAIBrindlexRoundMax;
        var goal = Math.Min(2 * roundMax, FullGameAIGoalCalculator.DrawGoal(settings, min, max, increment));
        // Half the goal is enough at the end of the round, since a full wager can double it: a
        // goal of 5000 needs 2500.
        var low = Math.Min(roundMax, (goal / 2).Ceiling(increment));
        var high = Math.Min((int)(ai.BrindlexRoundMax * goal).RemoveRemainder(increment), roundMax);
        var roundGoal = FullGameAIGoalCalculator.RandomScoreInRange(low, high, increment);

        // A round of 15 clues splits into 9 and 6. One of 5 has no first part, so first stays null
        // and the second part starts from 0.
        var partOne = Math.Max(0, settings.BrindlexRoundQuestions - MAX_QUESTIONS_BEFORE_AI_BREAKS);
        var partTwo = settings.BrindlexRoundQuestions - partOne;
        var partOneGoal = 0;
        AIMoves partOneMoves = default;
        RoundAI? first = null;
        if (partOne > 0)
        {
            var values = settings.BrindlexRoundQuestionValues;
            // The same reduced moves serve the cap below and the first RoundAI, so the goal fits
            // the clues that part may pick.
            partOneMoves = AIMoves.Default with { QuantityThree = 0 };
            var need = PartTwoRequirement(
                roundGoal,
                values,
                partTwo,
                ai.LastQuestionForDailyDouble,
                pointDoublersGiven
            );
            // The cap is a perfect first part without doublers. Clues count from 1, so a daily
            // double on clue 0 never comes up.
            partOneGoal = Math.Min(
                need.Ceiling(2 * increment),
                BestRound.Score(0, values, partOne, dailyDoubleClue: 0, doublers: 0, partOneMoves)
            );
            // Marking the daily double as used and giving no doublers keeps both for the second
            // part.
            first = new RoundAI(ai, settings, 0, partOneGoal, partOne, partOneMoves, usedDailyDouble: true, 0, 0);
        }
        var second = new RoundAI(
            ai,
            settings,
            partOneGoal,
            roundGoal,
            partTwo,
            AIMoves.Default,
            usedDailyDouble: false,
            ai.MaxPointDoublers,
            pointDoublersGiven
        );
        return new SpeedGoalBasedAI(goal, partOne, partOneMoves, first, second);
    }

    /// <summary>The score that the second part needs to start from, if the first has used up the middle value.</summary>
    static int PartTwoRequirement(int target, int[] values, int questions, int dailyDoubleClue, int doublers)
    {
        var left = AIMoves.Default with { QuantityTwo = 0 };
        // Walks from the last clue to the first, undoing each gain. For a target of 3000, three
        // clues, the daily double on clue 2 and two values of 300, it goes 2700, 1350, 1050.
        for (var clue = questions; clue >= 1; clue--)
        {
            if (clue == dailyDoubleClue)
            {
                target /= 2;
                continue;
            }
            var index = left.HighestValue();
            left = left.Decrement(index);
            target -= doublers-- > 0 ? 2 * values[index] : values[index];
        }
        // A negative result means the second part can reach the target from nothing.
        return Math.Max(target, 0);
    }
}
