/*
 * Finds the running sweepstakes event.
 */
namespace Brindlex.RefData;

public abstract class SweepstakesStore : ReferenceStore<Sweepstakes>
{
    /// <summary>
    /// The feature switch comes first, so a disabled feature gives null even while an event is
    /// active.
    /// </summary>
    public static Event? GetActiveSweepstakesEvent() =>
        Feature.Disabled(Feature.Sweepstakes)
            ? null
            : EventStore.GetActive(Event.SWEEPSTAKES_MODEL, Event.EventTypes.Active).FirstOrDefault();
}
