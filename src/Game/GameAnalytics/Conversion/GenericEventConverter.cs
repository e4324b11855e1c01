/*
 * Builds a GenericEvent from category and type, shortening ui_ftue to ftue and sending game_id as
 * match_id.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class GenericEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened)
    {
        var type = happened.Category == "ui_ftue" ? "ftue" : happened.Category;
        return AddAllEventData(new GenericEvent(type, happened.Type), happened, GameId)
            .Rename(happened, GameId, "match_id");
    }
}
