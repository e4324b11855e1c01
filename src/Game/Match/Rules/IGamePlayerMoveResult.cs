namespace Brindlex.Match;

/// <summary>What the score rules need to know of a move, the human's or an opponent's.</summary>
public interface IGamePlayerMoveResult
{
    /// <summary>The change before the score rules are applied.</summary>
    int PotentialScoreChange { get; set; }

    bool WasDailyDouble { get; set; }
    bool WasFinalBrindlex { get; set; }
}
