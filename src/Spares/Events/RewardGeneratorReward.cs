namespace Brindlex.Events;

/// <summary>What an event's tier brings to a street of generators: the sign of the next place. Other rewards show nothing.</summary>
public sealed class RewardGeneratorReward : Node
{
    readonly ArtView icon = new();

    public RewardGeneratorReward() => Children = [icon];

    public void Initialize(JourneyCollection collection, EventReward eventReward, Reward reward) =>
        icon.Template =
            reward.RewardModel == Reward.Model.EventGeneratorSlot
                ? collection.MountainTopperIcon(eventReward.BucketNumber - 1)
                : null;
}
