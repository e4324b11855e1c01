namespace Brindlex.Match;

/// <summary>The moves that are open to an opponent in one round, and whether its goal can still be reached with them.</summary>
/// <param name="dailyDoubleCutoff">The daily double may be played only while more clues than this remain.</param>
sealed class GoalSearch(GameplaySettings settings, int[] values, int wagerIncrement, int goal, int dailyDoubleCutoff)
{
    // Many orders of moves lead to one state. Without this table, proving a goal out of reach takes millions of steps.
    readonly Dictionary<(AIMoves Left, int Score, int Moves, bool UsedDailyDouble, int Doublers), bool> known = [];

    public int[] Values => values;

    public IEnumerable<RoundAIMove> RegularMoves(AIMoves left)
    {
        for (var i = 0; i < AIMoves.Length; i++)
        {
            if (left[i] <= 0)
                continue;
            yield return new RoundAIMove(values[i], RemainingQuestions: left.Decrement(i));
            yield return new RoundAIMove(-values[i], RemainingQuestions: left.Decrement(i));
        }
    }

    public IEnumerable<RoundAIMove> DoublerMoves(AIMoves left)
    {
        for (var i = AIMoves.Length - 1; i >= 0; i--)
        {
            if (left[i] <= 0)
                continue;
            yield return new RoundAIMove(2 * values[i], UsedPointDoubler: true, RemainingQuestions: left.Decrement(i));
            yield return new RoundAIMove(-2 * values[i], UsedPointDoubler: true, RemainingQuestions: left.Decrement(i));
        }
    }

    public IEnumerable<RoundAIMove> DailyDoubleMoves(AIMoves left, int score)
    {
        if (wagerIncrement < 1)
            throw new GoalAIException("The wager increment must be at least 1.");
        for (var i = 0; i < AIMoves.Length; i++)
        {
            if (left[i] <= 0)
                continue;
            for (var wager = Math.Max(values[^1], score); wager >= wagerIncrement; wager -= wagerIncrement)
            {
                yield return new RoundAIMove(wager, WasDailyDouble: true, RemainingQuestions: left.Decrement(i));
                yield return new RoundAIMove(-wager, WasDailyDouble: true, RemainingQuestions: left.Decrement(i));
            }
        }
    }

    public static IEnumerable<RoundAIMove> PassMoves(AIMoves left)
    {
        for (var i = 0; i < AIMoves.Length; i++)
            if (left[i] > 0)
                yield return RoundAIMove.Pass(left.Decrement(i));
    }

    public bool IsGoalReachable(AIMoves left, int score, int moves, bool usedDailyDouble, int doublers)
    {
        if (score == goal)
            return true;
        if (moves <= 0)
            return false;
        usedDailyDouble |= moves <= dailyDoubleCutoff;
        // From above, a lost wager can always bring the score down.
        if (!usedDailyDouble && goal >= 1 && score >= goal)
            return true;
        if (usedDailyDouble && Math.Abs(score - goal) > values[^1] * (moves + doublers))
            return false;

        var state = (left, score, moves, usedDailyDouble, doublers);
        if (known.TryGetValue(state, out var reachable))
            return reachable;
        return known[state] =
            doublers > 0 && AnyReaches(DoublerMoves(left), score, moves, usedDailyDouble, doublers)
            || !usedDailyDouble && AnyReaches(DailyDoubleMoves(left, score), score, moves, usedDailyDouble, doublers)
            || AnyReaches(RegularMoves(left), score, moves, usedDailyDouble, doublers);
    }

    /// <summary>All but the move describe the state before it.</summary>
    public bool IsGoalReachableAfter(RoundAIMove move, int score, int moves, bool usedDailyDouble, int doublers) =>
        IsGoalReachable(
            move.RemainingQuestions,
            settings.GetNewPlayerScore(score, move),
            moves - 1,
            usedDailyDouble || move.WasDailyDouble,
            move.UsedPointDoubler ? doublers - 1 : doublers
        );

    bool AnyReaches(IEnumerable<RoundAIMove> candidates, int score, int moves, bool usedDailyDouble, int doublers)
    {
        foreach (var move in candidates)
            if (IsGoalReachableAfter(move, score, moves, usedDailyDouble, doublers))
                return true;
        return false;
    }
}
