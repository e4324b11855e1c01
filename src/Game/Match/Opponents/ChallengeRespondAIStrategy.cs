/*
 * Assign gives the computer players their playback robots; TakePlayerTurns then asks each robot
 * for its next move, queues it on the player and returns the pairs. Assign must run first, because
 * a turn needs the robot it sets.
 */
namespace Brindlex.Match;

/// <summary>Every opponent replays the match of the friend who sent the challenge.</summary>
public sealed class ChallengeRespondAIStrategy(ChallengeDatum challengeDatum, List<GamePlayer> players) : IAIStrategy
{
    public void Assign()
    {
        // Each player gets a separate robot, because a robot keeps its own place in the recording.
        foreach (var player in players.FindAll(player => player.AI))
            player.Behaviour = new ChallengePlaybackAI(challengeDatum.Moves, challengeDatum.FinalScore);
    }

    public List<AIPlayerMoveResult> TakePlayerTurns(int[] questionValues, Round currentRound) =>
        players
            .FindAll(player => player.AI)
            .Map(player =>
            {
                // Playback ignores the highest enemy amount, so 0 will do.
                var move = player.Behaviour!.DoMove(
                    currentRound.RoundType,
                    player.Winnings,
                    questionValues,
                    currentRound.QuestionsRemaining,
                    0
                );
                player.QueueResults(move);
                return new AIPlayerMoveResult(player, move);
            });
}
