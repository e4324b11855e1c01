/*
 * Pairs one event tier with the reward it paid out and offers both as a flat set of read-only
 * properties: position, bucket and premium state are read from the tier, while item, type and
 * quantity are read from the output.
 */
namespace Brindlex.Match;

/// <summary>A reward tier of an event together with what it paid.</summary>
public sealed class GrantedEventReward(EventReward reward, Reward output)
{
    public EventReward Tier => reward;
    public Reward Output => output;

    public int RewardTier => reward.PointThreshold;
    public int RewardBucket => reward.BucketNumber;
    public int RewardTierIndex => EventStore.GetTierIndexForReward(reward);
    public string EventReference => reward.EventReference;
    public bool IsPremium => reward.IsPremium;

    public string ItemReference => output.RewardReference;
    /// <summary>
    /// Uses the name of the output's model, such as RewardGenerator, when the output is not an item
    /// or its lookup gives null.
    /// </summary>
    public string ItemType => Item?.Type ?? output.RewardModel.ToString();
    public long Quantity => output.Quantity;
    public bool IsRewardGenerator => output.RewardModel == Reward.Model.RewardGenerator;
    public bool IsEventGeneratorSlot => output.RewardModel == Reward.Model.EventGeneratorSlot;
    public bool IsCurrency => Item?.Type == "currency";

    Item? Item => output.RewardModel == Reward.Model.Item ? ItemStore.Get(output.RewardReference) : null;
}
