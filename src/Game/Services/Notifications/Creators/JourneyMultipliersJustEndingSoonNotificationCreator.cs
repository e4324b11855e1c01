/*
 * Gives each multiplier event a reminder a configured number of seconds before its finish.
 */
namespace Brindlex.Services;

sealed class JourneyMultipliersJustEndingSoonNotificationCreator : JourneyMultiplierNotificationCreator
{
    protected override IEnumerable<Reminder> Reminders()
    {
        foreach (var timed in Events)
        {
            // Read inside the loop, so a missing setting throws only when there is an event.
            var lead = Setting("local_notification_journey_multiplier_seconds_before_end");
            yield return FromStore("journey_multiplier_ending_soon", timed.Finish.AddSeconds(-lead));
        }
    }
}
