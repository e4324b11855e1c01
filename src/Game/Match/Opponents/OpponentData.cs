namespace Brindlex.Match;

/// <summary>Who an opponent appears to be. Of the name only the first word is kept.</summary>
public readonly record struct OpponentData(
    string? PlayerName,
    string? Avatar,
    PlayerDecoration? Decoration,
    string? ClubName = null,
    string? ClubIcon = null
)
{
    public string PlayerName { get; init; } = TextFormatter.FirstWordOnly(PlayerName);
}
