namespace Brindlex.Progression;

/// <summary>The picture of an event's tier that gives a slot for generated rewards. Other tiers have none.</summary>
public sealed class RewardGeneratorReward : Node
{
    readonly ArtView holder = new();

    public RewardGeneratorReward() => Children = [holder];

    public void Initialize(JourneyCollection collection, EventReward eventReward, Reward reward) =>
        holder.Template =
            reward.RewardModel == Reward.Model.EventGeneratorSlot
                ? collection.MountainTopperIcon(eventReward.BucketNumber - 1)
                : null;
}
