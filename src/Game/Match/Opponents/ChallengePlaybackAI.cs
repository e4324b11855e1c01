/*
 * Steps through the recorded moves with one index that runs on across rounds, whatever the scores
 * and clue values are. Each call uses up a move, so DoMove must be called once per clue, in order.
 */
namespace Brindlex.Match;

/// <summary>Repeats a friend's recorded match, clue by clue.</summary>
public sealed class ChallengePlaybackAI(IReadOnlyList<ChallengeDatumMove> moves, int finalScore) : IRobot
{
    int movesMade;

    public int Goal => finalScore;
    public string LoggingType => "replay";

    public RoundAIMove DoMove(
        Logic.RoundType roundType,
        int currentAmount,
        int[] questionValues,
        int numMovesRemaining,
        int highestEnemyAmount
    )
    {
        var isFinal = roundType == Logic.RoundType.FinalBrindlex;
        // A recording that has run out gives passes, or a wager of 0 in the final round.
        if (movesMade >= moves.Count)
            return isFinal ? new RoundAIMove(0) : RoundAIMove.Pass();
        var move = moves[movesMade++];
        // A change of 0 counts as a pass unless it came from a daily double or the final round,
        // where it is a real result.
        return move.PointDelta != 0 || move.DailyDouble || isFinal
            ? new RoundAIMove(move.PointDelta, move.DailyDouble, move.PointDoubler)
            : RoundAIMove.Pass();
    }
}
