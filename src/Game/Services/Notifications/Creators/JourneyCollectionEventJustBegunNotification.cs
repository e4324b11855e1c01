/*
 * Yields at most one reminder, at the nearest collection start that is still ahead.
 */
namespace Brindlex.Services;

sealed class JourneyCollectionEventJustBegunNotification : JourneyCollectionNotificationCreator
{
    protected override IEnumerable<Reminder> Reminders() =>
        Earliest("journey_collection_event_just_begun", Collections.Select(timed => timed.Start));
}
