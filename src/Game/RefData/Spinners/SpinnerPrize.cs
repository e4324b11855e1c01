using System.Text.Json.Serialization;

namespace Brindlex.RefData;

public sealed class SpinnerPrize : ReferenceRecord
{
    public float Weight { get; init; }
    public int SlotIndex { get; init; }
    public string RewardReference { get; init; } = "";

    [JsonPropertyName("spinner")]
    public string SpinnerReference { get; init; } = "";

    public Spinner? Spinner => SpinnerStore.Get(SpinnerReference);

    /// <summary>The prize, with soft currency scaled by the multiplier of the player's highest stage.</summary>
    public SpinnerRewardOutput? RewardOutput(float multiplier) =>
        RewardStore.Get(RewardReference) is { } reward ? new SpinnerRewardOutput(reward, multiplier, 1) : null;
}
