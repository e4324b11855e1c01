namespace Brindlex.RefData;

public abstract class EventRewardStore : ReferenceStore<EventReward>
{
    static readonly Grouping byEvent = new(tier => tier.EventReference);

    /// <summary>Replaces a tier with the same reference.</summary>
    public static new void Add(EventReward tier) => Set(tier);

    /// <summary>The event's tiers that pay something, in depot order: the document lists them by rising threshold.</summary>
    public static List<EventReward> ForEvent(string eventReference) =>
        byEvent[eventReference].Filter(tier => tier.RewardsReference is { RewardQuantity: > 0 });

    public static HashSet<string> RewardEventReferences() => [.. byEvent.Value.Keys];
}
