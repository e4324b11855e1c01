/*
 * Takes a configured number of seconds off each collection's finish and reminds at the earliest
 * result still ahead. A collection already inside that span is passed over.
 */
namespace Brindlex.Services;

sealed class JourneyCollectionEventNotificationCreator : JourneyCollectionNotificationCreator
{
    protected override IEnumerable<Reminder> Reminders() =>
        Earliest(
            "journey_collection_event_ending_soon",
            Collections.Select(timed =>
                timed.Finish.AddSeconds(-Setting("local_notification_journey_collection_event_seconds_before_end"))
            )
        );
}
