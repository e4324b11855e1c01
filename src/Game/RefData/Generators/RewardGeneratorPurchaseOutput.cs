/*
 * Pairs a generator with its weight in a purchase.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

public sealed class RewardGeneratorPurchaseOutput
{
    [JsonPropertyName("reward_generator")]
    public string RewardGeneratorReference { get; init; } = "";
    public float Weight { get; init; }

    /// <summary>
    /// When this is null, RewardGeneratorPurchase leaves the output out of its weights.
    /// </summary>
    public RewardGenerator? RewardGenerator => RewardGeneratorStore.Get(RewardGeneratorReference);
}
