/*
 * Builds a MatchAction from the parsed match id and the type, copying the rest.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class MatchActionEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened) =>
        AddAllEventData(new MatchAction(MatchId(happened), happened.Type), happened, GameId);
}
