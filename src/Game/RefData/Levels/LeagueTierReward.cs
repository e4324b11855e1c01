using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>What the end of a league season pays in one tier; the reference is the tier's number.</summary>
public sealed class LeagueTierReward : ReferenceRecord
{
    [JsonPropertyName("promotion_reward")]
    public string? PromotionRewardReference { get; init; }

    [JsonPropertyName("stay_at_reward")]
    public string? StayAtRewardReference { get; init; }

    [JsonPropertyName("demotion_reward")]
    public string? DemotionRewardReference { get; init; }

    public Reward? PromotionReward => RewardStore.Get(PromotionRewardReference);
    public Reward? StayAtReward => RewardStore.Get(StayAtRewardReference);
    public Reward? DemotionReward => RewardStore.Get(DemotionRewardReference);
}
