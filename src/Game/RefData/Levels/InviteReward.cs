using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>The reward for bringing friends to the game; the reference is their number.</summary>
public sealed class InviteReward : ReferenceRecord
{
    [JsonPropertyName("reward")]
    public string RewardReference { get; init; } = "";

    public int Friends => ReferenceAsNumber;
    public Reward? Reward => RewardStore.Get(RewardReference);
    public int RewardTier => int.TryParse(RewardReference.Split('_')[^1], out var tier) ? tier : -1;
}
