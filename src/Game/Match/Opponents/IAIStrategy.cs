namespace Brindlex.Match;

/// <summary>Plays all computer opponents of one match.</summary>
public interface IAIStrategy
{
    /// <summary>Gives each its robot.</summary>
    void Assign();

    /// <summary>Queues one move on each, in the order of the players.</summary>
    List<AIPlayerMoveResult> TakePlayerTurns(int[] questionValues, Round currentRound);
}
