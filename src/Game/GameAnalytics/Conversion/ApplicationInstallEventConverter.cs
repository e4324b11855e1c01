/*
 * Answers an install event with an empty install record; none of the event's fields are copied.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class ApplicationInstallEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened) => new ApplicationInstall();
}
