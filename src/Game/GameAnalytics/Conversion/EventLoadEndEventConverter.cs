/*
 * Gives the name to an EventLoadEnd record and copies the remaining fields.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class EventLoadEndEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened) =>
        AddAllEventData(new EventLoadEnd(happened.Text("name")), happened, "name");
}
