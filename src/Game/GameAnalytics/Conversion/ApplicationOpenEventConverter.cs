/*
 * Gives the same bare record for application_open and application_resume, so the two cannot be
 * told apart afterwards.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

sealed class ApplicationOpenEventConverter : EventConverter
{
    public override BaseEvent Convert(CormetEvent happened) => new ApplicationOpen();
}
