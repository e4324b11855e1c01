/*
 * Chooses a move for each clue by asking GoalSearch which candidates leave the goal reachable.
 * ChooseMove tries the kinds of move in order; TryMoves filters and ranks the candidates, picks
 * one and updates the clues left, the doublers left and the daily double. If nothing fits, DoMove
 * gives up the clue. Each call moves this state forward, so an instance serves one round and must
 * be called once per clue.
 */
namespace Brindlex.Match;

/// <summary>
/// Plays one opponent through one round so that it ends on its goal. Of the moves that keep the goal in reach it prefers those
/// that need no daily double later, and then those that stay near the straight line from start to goal.
/// </summary>
/// <param name="naturalDoublers">Doublers that the opponent holds anyway and mixes into its play; the others are a last resort.</param>
public sealed class RoundAI(
    AISettings aiSettings,
    GameplaySettings gameplaySettings,
    int start,
    int goal,
    int totalMoves,
    AIMoves remainingQuestions,
    bool usedDailyDouble,
    int maxDoublers,
    int naturalDoublers
)
{
    /// <summary>
    /// With 30 clues and a last question of 20 the cutoff is 10: clue 20 still has 11 clues left
    /// and may be a daily double, clue 21 may not.
    /// </summary>
    readonly int dailyDoubleCutoff = totalMoves - aiSettings.LastQuestionForDailyDouble;
    int doublersLeft = maxDoublers;
    /// <summary>
    /// Natural doublers are a share of the maximum, not an addition to it.
    /// </summary>
    int naturalDoublersLeft = Math.Min(naturalDoublers, maxDoublers);
    GoalSearch search = null!;

    public AIMoves RemainingQuestions { get; set; } = remainingQuestions;

    /// <param name="movesLeft">The clues left, this one included.</param>
    public RoundAIMove DoMove(int currentScore, int[] values, int movesLeft)
    {
        // Arrays are compared by reference, so a new array starts a new search with an empty
        // table. The known states hold only for the values they were computed with.
        if (search?.Values != values)
            search = new GoalSearch(gameplaySettings, values, aiSettings.WagerIncrement, goal, dailyDoubleCutoff);
        return ChooseMove(currentScore, movesLeft) ?? GiveUpClue(currentScore, movesLeft);
    }

    RoundAIMove? ChooseMove(int score, int movesLeft)
    {
        if (!usedDailyDouble)
        {
            // Asking as if the daily double were spent shows whether the goal depends on it.
            var needed = !search.IsGoalReachable(
                RemainingQuestions,
                score,
                movesLeft,
                usedDailyDouble: true,
                doublersLeft
            );
            // A needed daily double is spread over the clues still open to it: with 15 left and a
            // cutoff of 10 the chance is 1 in 5, and it rises to certainty at the last open clue.
            // The minimum of 1 avoids dividing by zero past the cutoff.
            var spread = needed ? Math.Max(movesLeft - dailyDoubleCutoff, 1) : RemainingQuestions.Remaining;
            if (Tollver.Rand.NextDouble() < 1f / spread && TryDailyDouble(score, movesLeft) is { } wager)
                return wager;
        }
        if (Tollver.Rand.NextDouble() < aiSettings.PassOdds && TryPass(score, movesLeft) is { } pass)
            return pass;

        var regular = search.RegularMoves(RemainingQuestions);
        // Each fallback runs only if the one before found no move that keeps the goal reachable.
        // Doublers beyond the natural ones come last.
        return TryMoves(
                score,
                movesLeft,
                naturalDoublersLeft > 0 ? [.. regular, .. search.DoublerMoves(RemainingQuestions)] : regular
            )
            ?? TryPass(score, movesLeft)
            ?? TryDailyDouble(score, movesLeft)
            ?? (doublersLeft > 0 ? TryMoves(score, movesLeft, search.DoublerMoves(RemainingQuestions)) : null);
    }

    RoundAIMove? TryPass(int score, int movesLeft) =>
        gameplaySettings.PlayersCantLosePoints
            ? null
            : TryMoves(score, movesLeft, GoalSearch.PassMoves(RemainingQuestions));

    RoundAIMove? TryDailyDouble(int score, int movesLeft) =>
        usedDailyDouble || movesLeft <= dailyDoubleCutoff
            ? null
            : TryMoves(score, movesLeft, search.DailyDoubleMoves(RemainingQuestions, score));

    /// <summary>
    /// State changes only once a move is chosen, so a failed attempt leaves the next one an
    /// unchanged start.
    /// </summary>
    RoundAIMove? TryMoves(int score, int movesLeft, IEnumerable<RoundAIMove> candidates)
    {
        List<RoundAIMove>[] bestFirst =
        [
            [],
            [],
            [],
            [],
        ];
        foreach (var move in candidates)
        {
            if (!search.IsGoalReachableAfter(move, score, movesLeft, usedDailyDouble, doublersLeft))
                continue;
            // A "no" here means that the goal, after this move, still relies on a daily double.
            var needsDailyDouble = !search.IsGoalReachableAfter(
                move,
                score,
                movesLeft,
                usedDailyDouble: true,
                doublersLeft
            );
            var trendy = IsAmountTrendy(movesLeft - 1, gameplaySettings.GetNewPlayerScore(score, move));
            // Group 0 is on trend without a daily double, 1 is off trend without one, 2 is on
            // trend but needs one, 3 is off trend and needs one.
            bestFirst[(needsDailyDouble ? 2 : 0) + (trendy ? 0 : 1)].Add(move);
        }
        if (bestFirst.Find(moves => moves.Count > 0)?.PickOne() is not { } chosen)
            return null;

        RemainingQuestions = chosen.RemainingQuestions;
        usedDailyDouble |= chosen.WasDailyDouble;
        if (chosen.UsedPointDoubler)
        {
            doublersLeft--;
            // A last-resort doubler can take this below 0, which reads as none left.
            naturalDoublersLeft--;
        }
        return chosen;
    }

    bool IsAmountTrendy(int remainingMoves, int proposedScore)
    {
        // Integer division: from 0 to 10000 in 30 moves the step is 333, so 3330 is expected after
        // 10 moves. The clue values keep the band open near zero, where the multiples shrink to
        // almost nothing.
        var step = totalMoves == 0 ? 0 : (goal - start) / totalMoves;
        var expected = start + (totalMoves - remainingMoves) * step;
        var upper = Math.Max((int)(aiSettings.TrendUpperbound * expected), expected + search.Values[0]);
        var lower = Math.Min((int)(aiSettings.TrendLowerbound * expected), expected - search.Values[1]);
        return lower <= proposedScore && proposedScore <= upper;
    }

    /// <summary>
    /// Logs the dead end and uses up a clue of the lowest value left, without changing the score.
    /// It throws if no clue is left.
    /// </summary>
    RoundAIMove GiveUpClue(int score, int movesLeft)
    {
        var values = search.Values;
        var left = RemainingQuestions;
        Log.Exception(
            "GoalAICouldNotFindMove",
            $"Could not get to {goal} with {movesLeft} moves remaining, starting from {score} with question values: {string.Join(", ", values)} "
                + $"with {doublersLeft} doublers left  and {left[0]}:{values[0]}, {left[1]}:{values[1]}, {left[2]}:{values[2]}"
        );
        RemainingQuestions = left.DecrementNonZeroQuestionIndex();
        return new RoundAIMove(0, RemainingQuestions: RemainingQuestions);
    }
}
