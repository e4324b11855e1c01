/*
 * Turns a progress type into its snake-case reference: GamesWon becomes "games_won".
 */
namespace Brindlex.Clubs;

public static class ClubProgressTypeExtensions
{
    public static string AsReference(this ClubProgressType type) => type.ToString().Underscore();
}
