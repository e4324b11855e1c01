/*
 * Gives the icon name of a type, or null for None, which has no entry in PowerUpKind to look up.
 */
namespace Brindlex.MatchViews;

public static class PowerUpTypeExtensions
{
    public static string? Icon(this PowerUpType type) => type == PowerUpType.None ? null : PowerUpKind.Of(type).Icon;
}
