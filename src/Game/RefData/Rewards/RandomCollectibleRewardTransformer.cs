using System.Diagnostics.CodeAnalysis;

namespace Brindlex.RefData;

public static class RandomCollectibleRewardTransformer
{
    /// <summary>A copy with a collectible drawn anew when the reward is a "random" one; any other reward as it is.</summary>
    [return: NotNullIfNotNull(nameof(reward))]
    public static Reward? TransformRandomCollectibleRewardToDeterminedReward(Reward? reward) =>
        reward is { IsCollectible: true, RewardReference: "random" }
            ? new Reward(reward) { RewardReference = CollectibleStore.RandomReference() }
            : reward;
}
