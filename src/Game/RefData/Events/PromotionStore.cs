namespace Brindlex.RefData;

public abstract class PromotionStore : ReferenceStore<Promotion>
{
    public static List<Promotion> AllActive() => All(promotion => promotion.ActiveEvent != null);

    /// <summary>The promotion that runs now. Without a level, one that the player has not reached counts too.</summary>
    public static Promotion? CurrentEvent(int? level = null)
    {
        var running = EventStore
            .GetActive(Event.PROMOTION_MODEL, Event.EventTypes.Active)
            .Filter(timed => timed.Promotion is { } promotion && !(promotion.UnlockLevel > level));
        if (running.Count > 1)
            Log.Exception(
                "ManyPromotionEventsRunning",
                "There is currently more than one active promotion event running."
            );
        return running.FirstOrDefault()?.Promotion;
    }
}
