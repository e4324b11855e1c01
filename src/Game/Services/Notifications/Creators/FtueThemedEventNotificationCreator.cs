/*
 * Gives each event that GetFtue returns a reminder due at its start.
 */
namespace Brindlex.Services;

sealed class FtueThemedEventNotificationCreator() : NotificationCreator("ftue_event")
{
    protected override IEnumerable<Reminder> Reminders() =>
        EventStore.GetFtue().Select(timed => FromStore("ftue_event_just_begun", timed.Start));
}
