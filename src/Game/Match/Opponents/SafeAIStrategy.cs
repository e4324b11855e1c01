/*
 * Gives the AI players of a match their behaviour and plays their turns. Assign must run first,
 * because the turns dereference each player's Behaviour. Both steps handle GoalAIException per
 * player: the failure is logged with the stage's averages, that player gets a RandomAI, and the
 * loop goes on.
 */
namespace Brindlex.Match;

/// <summary>Opponents that aim at a score. One that cannot plan goes on at random, so the match never stops for it.</summary>
public sealed class SafeAIStrategy(
    Stage stage,
    User user,
    List<GamePlayer> players,
    IRobotCreator creator,
    GameplaySettings settings
) : IAIStrategy
{
    public void Assign()
    {
        var winStreak = WinStreakStore.EligibleForWinStreak(stage, user) ? user.WinStreak : 0;
        // Stays null until one opponent has been planned from the stage. If the first attempt
        // throws, the next opponent is planned from the stage in its place.
        int? referenceGoal = null;
        foreach (var player in players.FindAll(player => player.AI))
        {
            try
            {
                // With a reference goal of 10000 and a multiplier of 0.8, later opponents draw
                // from 0 to 8000 and get no point doublers.
                player.Behaviour = referenceGoal is { } goal
                    ? creator.CreateControlAI(
                        settings,
                        0,
                        (int)(SettingStore.GetFloat("ai_secondary_score_limit_multiplier") * goal),
                        0
                    )
                    : creator.CreateAIForStage(stage, settings, winStreak, user.Level);
                referenceGoal ??= player.Behaviour.Goal;
            }
            catch (GoalAIException error)
            {
                FallBackToRandom(player, error);
            }
        }
    }

    public List<AIPlayerMoveResult> TakePlayerTurns(int[] questionValues, Round currentRound)
    {
        var results = new List<AIPlayerMoveResult>();
        foreach (var player in players.FindAll(player => player.AI))
        {
            RoundAIMove move;
            try
            {
                move = Move(player);
            }
            catch (GoalAIException error)
            {
                FallBackToRandom(player, error);
                // The failed call gave no move, so the turn is played again with the new
                // behaviour, and the player still adds one result.
                move = Move(player);
            }
            player.QueueResults(move);
            results.Add(new AIPlayerMoveResult(player, move));
        }
        return results;

        RoundAIMove Move(GamePlayer player)
        {
            // The floor of 0 covers rivals who are all in debt: winnings of -200 and -400 count as
            // 0.
            var highestEnemyAmount = Math.Max(
                0,
                players.FindAll(other => other != player).MaxOrDefault(other => other.Winnings)
            );
            return player.Behaviour!.DoMove(
                currentRound.RoundType,
                player.Winnings,
                questionValues,
                currentRound.QuestionsRemaining,
                highestEnemyAmount
            );
        }
    }

    void FallBackToRandom(GamePlayer player, GoalAIException error)
    {
        Log.Exception(
            error.GetType().Name,
            $"{error.Message} | AverageRTP: {stage.Stats.AverageRtp} | AverageScore: {stage.Stats.AverageScore}"
        );
        player.Behaviour = new RandomAI();
    }
}
