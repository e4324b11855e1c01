namespace Brindlex.Ui;

/// <summary>
/// Chance for looks alone. It is apart from <see cref="Tollver.Rand"/>, so that how long a player looks at a screen does not
/// change the next match, and can be seeded, since it decides how long some animations take.
/// </summary>
public static class LookChance
{
    public static Random Rand { get; set; } = new();
}
