/*
 * Builds a MatchEnd from the parsed match id, copies the rest and sends games_played as
 * matches_played.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class MatchEndEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened) =>
        AddAllEventData(new MatchEnd(MatchId(happened)), happened, GameId, "games_played")
            .Rename(happened, "games_played", "matches_played");
}
