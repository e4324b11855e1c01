/*
 * Gives the name to an EventLoadStart record and copies the remaining fields.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class EventLoadStartEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened) =>
        AddAllEventData(new EventLoadStart(happened.Text("name")), happened, "name");
}
