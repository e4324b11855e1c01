namespace Brindlex.Match;

static class BestRound
{
    /// <summary>
    /// The score after a perfect round: highest values first, and everything wagered on the daily double, which takes a cheap clue.
    /// </summary>
    public static int Score(
        int startScore,
        int[] values,
        int questions,
        int dailyDoubleClue,
        int doublers,
        AIMoves? allowed = null
    )
    {
        var score = startScore;
        var left = allowed ?? AIMoves.Default;
        for (var clue = 1; clue <= questions; clue++)
        {
            if (clue == dailyDoubleClue)
            {
                left = left.DecrementNonZeroQuestionIndex();
                score *= 2;
                continue;
            }
            var index = left.HighestValue();
            left = left.Decrement(index);
            score += doublers-- > 0 ? 2 * values[index] : values[index];
        }
        return score;
    }
}
