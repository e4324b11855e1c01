/*
 * Draws a final goal and works backwards to a goal for each round. CreateAIForStage gets the range
 * from the stage's statistics and hands it to CreateAI, which also accepts a range from elsewhere.
 * CreateAI caps the goal at what a handicapped opponent can reach, derives the score needed before
 * the final, then the first-round score needed for that, and draws both round goals. The order
 * matters, since each range depends on the value fixed before it.
 */
namespace Brindlex.Match;

/// <summary>Splits an opponent's final score into goals for its two rounds.</summary>
public static partial class FullGameAIGoalCalculator
{
    public static GoalBasedAI CreateAIForStage(
        Stage stage,
        GameplaySettings gameplaySettings,
        int winStreak,
        int userLevel
    )
    {
        var calculator = GameMaxCalculatorFactory.Get(gameplaySettings);
        var (low, _, high) = ScoreRangeForStage(calculator, stage, gameplaySettings, winStreak, userLevel);
        return CreateAI(
            gameplaySettings,
            AISettings.Get(gameplaySettings),
            calculator,
            low,
            high,
            DrawPointDoublers(userLevel)
        );
    }

    public static GoalBasedAI CreateAI(
        GameplaySettings settings,
        AISettings ai,
        IGameMaxCalculator calculator,
        int min,
        int max,
        int pointDoublersGiven
    )
    {
        var increment = ai.WagerIncrement;
        var firstRoundMax = calculator.HandicappedAIBrindlexRoundMax;
        var secondRoundMax = calculator.HandicappedAIDoubleBrindlexRoundMax(firstRoundMax);
        // A final can at most double the score, so a second-round maximum of 10000 allows a goal
        // of 20000 with a final and 10000 without.
        var goal = Math.Min(
            settings.HasFinalBrindlex ? 2 * secondRoundMax : secondRoundMax,
            DrawGoal(settings, min, max, increment)
        );

        var preFinalLow = goal;
        var preFinalHigh = goal;
        if (settings.HasFinalBrindlex)
        {
            // At least half the goal must be there before the final, as a full wager only doubles
            // it: for a goal of 10000 and a minimum share of 0.4, this starts from 5000.
            preFinalLow = (Math.Max(0.5f, ai.FinalBrindlexMin) * goal).Ceiling(increment);
            preFinalHigh = Math.Max(
                preFinalLow,
                Math.Min((int)(ai.FinalBrindlexMax * goal).RemoveRemainder(increment), secondRoundMax)
            );
        }

        // Aims at the lowest score allowed before the final, so the result is the least that the
        // first round must bring.
        var need = BrindlexRoundRequirement(
            preFinalLow,
            settings.DoubleBrindlexRoundQuestionValues,
            ai.LastQuestionForDailyDouble,
            settings.DoubleBrindlexRoundQuestions,
            pointDoublersGiven
        );
        // The requirement is negative when the second round could reach its target even from a
        // debt, which these settings rule out.
        if (settings.PlayersCantGoNegative)
            need = Math.Max(need, 0);
        var firstLow = Math.Min(firstRoundMax, Math.Max(need, ai.BrindlexRoundMin * goal).Ceiling(increment));
        var firstHigh = Math.Min((int)(ai.BrindlexRoundMax * goal).RemoveRemainder(increment), firstRoundMax);
        var firstRoundGoal = RandomScoreInRange(firstLow, firstHigh, increment);

        // The maximum is computed again from the goal just drawn, because a lower first round
        // leaves less to build on. The low end comes down with it.
        var secondHigh = Math.Min(preFinalHigh, calculator.HandicappedAIDoubleBrindlexRoundMax(firstRoundGoal));
        var secondRoundGoal = RandomScoreInRange(Math.Min(preFinalLow, secondHigh), secondHigh, increment);
        return new GoalBasedAI(
            goal,
            firstRoundGoal,
            secondRoundGoal,
            settings,
            ai,
            MaxPointDoublers,
            pointDoublersGiven
        );
    }

    /// <summary>The lowest first-round score from which the second round can reach the target: a perfect round, walked backwards.</summary>
    public static int BrindlexRoundRequirement(
        int target,
        int[] values,
        int dailyDoubleClue,
        int questions,
        int doublers
    )
    {
        if (questions <= 0)
            return target;
        var perValue = GameplaySettings.QuestionsPerCategory;
        // Doublers go to the first clues, and the daily double uses none. With 2 doublers and the
        // daily double on clue 1, the limit becomes 3, so clues 2 and 3 count double.
        if (dailyDoubleClue <= doublers)
            doublers++;
        // One clue is set aside for the daily double. If perValue is 3, 9 questions give level 0
        // with 2 clues left, then 3 clues at each of levels 1 and 2.
        var level = 2 - (questions - 1) / perValue;
        var left = (questions - 1) % perValue;
        if (left == 0)
            left = perValue;
        for (var clue = questions; clue >= 1; clue--)
        {
            if (clue == dailyDoubleClue)
            {
                // Undoes a wager of the whole score: holding 2000 after this clue takes 1000
                // before it. The clue uses up no value, so the level count stays as it is.
                target /= 2;
                continue;
            }
            var value = values[Math.Clamp(level, 0, values.Length - 1)];
            target -= clue <= doublers ? 2 * value : value;
            if (--left > 0)
                continue;
            level++;
            left = perValue;
        }
        return target;
    }

    /// <summary>As many as a player of that level might bring to a match.</summary>
    internal static int DrawPointDoublers(int userLevel) =>
        new RegularPowerUpFetcher(userLevel)
            .GetRegularPowerups()
            .Count(powerUp => powerUp.Type == PowerUpType.QuestionPriceDoubler);

    internal static int DrawGoal(GameplaySettings settings, int min, int max, int increment) =>
        settings.PlayersCantGoNegative
            ? RandomScoreInRange(Math.Max(min, 0), Math.Max(max, 0), increment)
            : RandomScoreInRange(min, max, increment);
}
