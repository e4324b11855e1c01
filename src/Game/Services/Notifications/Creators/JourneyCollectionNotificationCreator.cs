/*
 * Gives its subclasses the current and coming journey collections, and a way to reduce their dates
 * to one reminder.
 */
namespace Brindlex.Services;

abstract class JourneyCollectionNotificationCreator() : NotificationCreator("journey_collection_event")
{
    /// <summary>Those that run or are still to come.</summary>
    protected static IEnumerable<Event> Collections =>
        EventStore
            .GetAllOfModel(Event.JOURNEY_COLLECTION_MODEL)
            .Where(timed => timed.EventType == Event.EventTypes.Active && timed.Finish > Now);

    /// <summary>
    /// At 12:00, the times 11:00, 15:00 and 13:00 give one reminder for 13:00. No future time gives
    /// none.
    /// </summary>
    protected static IEnumerable<Reminder> Earliest(string name, IEnumerable<DateTime> times) =>
        times.Where(time => time > Now).Order().Take(1).Select(time => FromStore(name, time));
}
