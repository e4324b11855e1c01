/*
 * Builds a tournament's logging name, such as event_daily_tournament_7, using the current
 * iteration by default, and its name's translation key.
 */
namespace Brindlex.RefData;

public static class TournamentExtensions
{
    public static string LoggingReference(this Tournament tournament, int? iteration = null) =>
        $"event_{tournament.Reference}_{iteration ?? tournament.Iteration}";

    public static Translateable Name(this Tournament tournament) => new(tournament.Reference + ".name");
}
