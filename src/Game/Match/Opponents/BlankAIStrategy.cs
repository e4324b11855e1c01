namespace Brindlex.Match;

/// <summary>For modes that are played alone.</summary>
public sealed class BlankAIStrategy : IAIStrategy
{
    public void Assign() { }

    public List<AIPlayerMoveResult> TakePlayerTurns(int[] questionValues, Round currentRound) => [];
}
