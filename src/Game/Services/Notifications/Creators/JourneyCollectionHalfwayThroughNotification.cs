/*
 * Considers only collections with reward generation, and yields at most one reminder, at the
 * nearest halfway date that is still ahead.
 */
namespace Brindlex.Services;

sealed class JourneyCollectionHalfwayThroughNotification : JourneyCollectionNotificationCreator
{
    protected override IEnumerable<Reminder> Reminders() =>
        Earliest(
            "journey_collection_event_halfway_through",
            Collections
                .Where(timed => timed.JourneyCollection is { IsRewardGenerationEvent: true })
                .Select(timed => timed.GetHalfwayDate())
        );
}
