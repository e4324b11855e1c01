namespace Brindlex.MatchViews;

/// <summary>What the effect of a power-up has to work with.</summary>
public sealed record PowerUpUse
{
    public required Logic Model { get; init; }
    public required IPowerUpEffects Clue { get; init; }

    /// <summary>Points as the player sees them.</summary>
    public required Func<int, GameWager> ToWager { get; init; }

    /// <summary>Changes the value with which the clue goes back to the board.</summary>
    public required Action<GameWager> ShowOnBoard { get; init; }
}
