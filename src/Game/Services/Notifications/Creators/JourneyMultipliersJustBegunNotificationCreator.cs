/*
 * Gives each multiplier event a reminder due at its start, in order of start.
 */
namespace Brindlex.Services;

sealed class JourneyMultipliersJustBegunNotificationCreator : JourneyMultiplierNotificationCreator
{
    protected override IEnumerable<Reminder> Reminders() =>
        Events.Select(timed => FromStore("journey_multiplier_just_begun", timed.Start));
}
