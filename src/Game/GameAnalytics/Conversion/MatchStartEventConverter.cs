/*
 * Builds a MatchStart from the parsed match id, copies the rest and sends games_played as
 * matches_played.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class MatchStartEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened) =>
        AddAllEventData(new MatchStart(MatchId(happened)), happened, GameId, "games_played")
            .Rename(happened, "games_played", "matches_played");
}
