/*
 * Names several rewards by reference and resolves them through RewardStore at each read, so
 * FindReward searches a fresh lookup.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

public sealed class RewardGroup : ReferenceRecord
{
    [JsonPropertyName("rewards")]
    public string[] RewardsReferences { get; init; } = [];

    public List<Reward> Rewards => RewardStore.AllByReference(RewardsReferences);

    public Reward? FindReward(Predicate<Reward> filter) => Rewards.Find(filter);
}
