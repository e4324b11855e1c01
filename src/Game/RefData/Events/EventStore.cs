/*
 * Answers which events exist for a model, a target or a type, and which of them run now. Lookups
 * start from one of two groupings, or from a scan of the whole store when neither key is given,
 * and then filter by type and by the event's own state. That state depends on the clock, so the
 * same call can give another answer a moment later.
 */
namespace Brindlex.RefData;

/// <summary>The events. Whether one is active or scheduled is read from the clock at every question.</summary>
public abstract class EventStore : ReferenceStore<Event>
{
    /// <summary>
    /// Both groupings use keys that are set only at initialisation, so moving an event's times does
    /// not put it in the wrong group.
    /// </summary>
    static readonly Grouping byModel = new(timed => timed.TargetModel);
    static readonly Grouping byTarget = new(timed => timed.TargetReference);

    /// <summary>The bet tiers of themed events.</summary>
    public static BetScaleHelper BetScaleHelper { get; } = new(BetScale.StageTypes.ThemedEvent);

    public static void Remove(Event? timed)
    {
        if (timed != null)
            Remove(timed.Reference);
    }

    /// <summary>
    /// Hands out a new list, so a caller can change it without touching the grouping.
    /// </summary>
    public static List<Event> GetAllOfModel(string model) => [.. byModel[model]];

    /// <summary>
    /// The grouping knows only the reference, so the model is checked here to keep out a record of
    /// another model with the same reference.
    /// </summary>
    public static List<Event> Get(string model, string modelReference) =>
        byTarget[modelReference].Filter(timed => timed.TargetModel == model);

    public static List<Event> Get(string model, string modelReference, Event.EventTypes eventType) =>
        byTarget[modelReference].Filter(timed => timed.TargetModel == model && timed.EventType == eventType);

    public static List<Event> GetAllActive() => All(timed => timed.Active);

    public static List<Event> GetActive(string model) => byModel[model].Filter(timed => timed.Active);

    public static List<Event> GetActive(string model, string modelReference) =>
        Get(model, modelReference).Filter(timed => timed.Active);

    /// <summary>
    /// Two different conditions share a word: the event type is a fixed kind stored in the record,
    /// while the Active property tests the clock and the flags.
    /// </summary>
    public static List<Event> GetActive(Event.EventTypes eventType) =>
        All(timed => timed.EventType == eventType && timed.Active);

    public static List<Event> GetActive(string model, Event.EventTypes eventType) =>
        byModel[model].Filter(timed => timed.EventType == eventType && timed.Active);

    public static List<Event> GetActive(string model, string modelReference, Event.EventTypes eventType) =>
        Get(model, modelReference, eventType).Filter(timed => timed.Active);

    /// <summary>
    /// Takes the first match in the group's order, not the earliest by start, and gives null when
    /// none is running.
    /// </summary>
    public static Event? FirstActive(
        string model,
        string modelReference,
        Event.EventTypes eventType = Event.EventTypes.Active
    ) => Get(model, modelReference, eventType).Find(timed => timed.Active);

    public static List<Event> GetScheduled(string model, Event.EventTypes eventType) =>
        byModel[model].Filter(timed => timed.EventType == eventType && timed.Scheduled);

    public static List<Event> GetScheduled(string model, string modelReference, Event.EventTypes eventType) =>
        Get(model, modelReference, eventType).Filter(timed => timed.Scheduled);

    /// <summary>
    /// Leaves the clock out, so past and future events are included as long as they are neither
    /// disabled nor waiting for a bundle.
    /// </summary>
    public static List<Event> GetUsable(string model, string modelReference, Event.EventTypes eventType) =>
        Get(model, modelReference, eventType).Filter(timed => timed.Usable);

    public static List<Event> GetFtue() => All(timed => timed.FtueEvent && timed.EventType == Event.EventTypes.Active);

    /// <summary>The place of the tier's threshold among the regular tiers of its event, or -1.</summary>
    public static int GetTierIndexForReward(EventReward tier) =>
        EventRewardStore
            .ForEvent(tier.EventReference)
            .Filter(other => !other.IsPremium)
            .FindIndex(other => other.PointThreshold == tier.PointThreshold);

    public static int PointsForNonThemedQuestion() => SettingStore.GetInt("event_points_correct");

    public static float PointsForThemedQuestion() => SettingStore.GetFloat("event_points_themed_correct");
}
