namespace Brindlex.Server;

/// <summary>What the game is shown of a board.</summary>
/// <param name="Standings">All of them, in any order.</param>
sealed record BoardPage(IEnumerable<Standing> Standings)
{
    public long Id { get; init; }
    public DateTime? Start { get; init; }
    public DateTime? End { get; init; }

    /// <summary>The "stage_reference" of its prizes in the catalogue, if they have one.</summary>
    public string? Rewards { get; init; }

    /// <summary>The row that is the player's, where that is not their account's.</summary>
    public long? OwnId { get; init; }
}
