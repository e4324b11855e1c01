using System.Text.Json.Serialization;

namespace Brindlex.RefData;

public sealed class RewardGeneratorLevel
{
    public int Level { get; init; }
    public int CumulativeGenerators { get; init; }

    [JsonPropertyName("raw_reward")]
    public string? RawRewardReference { get; init; }

    public Reward? RawReward => RewardStore.Get(RawRewardReference);

    /// <summary>The reward to grant: a random collectible is drawn anew at every call.</summary>
    public Reward? GetGrantableReward(int userLevel) =>
        Scaled(
            RandomCollectibleRewardTransformer.TransformRandomCollectibleRewardToDeterminedReward(RawReward),
            userLevel
        );

    /// <summary>The reward to show: a random collectible stays undrawn.</summary>
    public Reward? GetUngrantableDecorativeReward(int userLevel) => Scaled(RawReward, userLevel);

    static HusScalingReward? Scaled(Reward? reward, int userLevel) =>
        reward == null ? null : new HusScalingReward(reward, userLevel);
}
