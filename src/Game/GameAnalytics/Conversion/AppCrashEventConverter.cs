/*
 * Records crashes and handled exceptions under app_crash, keeping the event's type as the name
 * that separates them.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class AppCrashEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened) =>
        AddAllEventData(new GenericEvent("app_crash", happened.Type), happened);
}
