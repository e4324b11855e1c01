/*
 * Finds the collection events that run now, at most one per family. FindActiveEvent does the
 * search, and the Current methods supply the filter for their family. The All methods join those
 * results into lists.
 */
namespace Brindlex.RefData;

/// <summary>The collections. At most one with a ladder and one with generators runs at a time.</summary>
public abstract class JourneyCollectionStore : ReferenceStore<JourneyCollection>
{
    public static List<JourneyCollection> AllActive() => All(collection => collection.ActiveEvent != null);

    /// <summary>Without a level, collections that the player has not reached count too.</summary>
    public static Event? FindActiveEvent(int? level, Func<JourneyCollection, bool> filter)
    {
        // Comparing with a null level yields false, and the negation then lets the collection
        // through. A level equal to UnlockLevel is enough.
        var running = EventStore
            .GetActive(Event.JOURNEY_COLLECTION_MODEL, Event.EventTypes.Active)
            .Filter(timed =>
                timed.JourneyCollection is { } collection && filter(collection) && !(collection.UnlockLevel > level)
            );
        // Several matches are logged but do not stop the caller, who gets the first one.
        if (running.Count > 1)
            Log.Exception(
                "ManyJourneyCollectionEventsRunning",
                "There is currently more than one active collection event running."
            );
        return running.FirstOrDefault();
    }

    public static Event? CurrentInstantRewardEvent(int? level = null) =>
        FindActiveEvent(level, collection => collection.IsInstantRewardEvent);

    public static Event? CurrentRewardGeneratorEvent(int? level = null) =>
        FindActiveEvent(level, collection => collection.IsRewardGenerationEvent);

    public static List<Event> AllCurrentEvents(int? level = null) =>
        new[] { CurrentInstantRewardEvent(level), CurrentRewardGeneratorEvent(level) }.RemoveNull();

    /// <summary>
    /// The level limits only the running events; scheduled ones are added whatever their unlock
    /// level.
    /// </summary>
    public static List<Event> AllCurrentAndScheduledEvents(int? level = null) =>
        [
            .. AllCurrentEvents(level),
            .. EventStore.GetScheduled(Event.JOURNEY_COLLECTION_MODEL, Event.EventTypes.Active),
        ];
}
