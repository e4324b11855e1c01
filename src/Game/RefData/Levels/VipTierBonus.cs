using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>One VIP tier; the reference is its number. Its multipliers are shares added on top: 0.1 adds a tenth.</summary>
public sealed class VipTierBonus : ReferenceRecord
{
    public bool InviteOnly { get; init; }
    public int CumulativePoints { get; init; }
    public float XpMultiplier { get; init; }
    public float CollectiblesMultiplier { get; init; }
    public float HardCurrencyMultiplier { get; init; }
    public int CurrencyPotBuckets { get; init; }

    [JsonPropertyName("reward_group")]
    public string? RewardGroupReference { get; init; }

    public int Number => ReferenceAsNumber;
    public bool HasBonuses => CumulativePoints > 0;
    public RewardGroup? RewardGroup => RewardGroupStore.Get(RewardGroupReference);
    public List<Reward> Rewards => RewardGroup?.Rewards ?? [];

    public bool IsEligible(long vipPoints) => vipPoints >= CumulativePoints && !InviteOnly;
}
