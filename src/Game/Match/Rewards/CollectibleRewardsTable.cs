/*
 * Add filters and groups the rewards of a match, and the other methods read them back as lists or
 * as sums per source. The sums are worked out again at each call, so they include the latest
 * additions.
 */
namespace Brindlex.Match;

/// <summary>The copies of a match, by collectible in the order earned.</summary>
public sealed class CollectibleRewardsTable
{
    readonly Dictionary<PlayerCollectible, List<CollectibleReward>> rewards = [];

    /// <summary>Leaves out what cannot be collected: an unknown subject, or one whose collection is full.</summary>
    public void Add(CollectibleReward reward)
    {
        if (reward.PlayerCollectible is not { } collectible)
            return;
        var tier = PlayerCollectibleStore.HighestCompleteTier;
        // With no complete tier, 0, this check is skipped and nothing counts as full.
        if (tier != 0 && PlayerCollectibleStore.Get(reward.Subject, tier) is { IsMax: true })
            return;
        rewards.CreateOrAddToList(collectible, reward);
    }

    public List<CollectibleReward> GetAllRewards() => rewards.Values.Flatten();

    /// <summary>
    /// Hands out the table's own dictionary, so a change made by the caller changes the table.
    /// </summary>
    public Dictionary<PlayerCollectible, List<CollectibleReward>> GetRewardsByCollectible() => rewards;

    public CollectiblesGrantedBySource GetQuantityByCollectible()
    {
        Dictionary<string, Dictionary<RewardSource, int>> quantities = [];
        foreach (var (collectible, earned) in rewards)
        {
            var bySource = quantities[collectible.Reference] = [];
            // Adds up rewards of one source: 3 copies and then 2 from the same source give 5.
            foreach (var reward in earned)
                bySource[reward.Source] = bySource.GetValueOrDefault(reward.Source) + reward.Quantity;
        }
        return new CollectiblesGrantedBySource(quantities);
    }

    public Dictionary<string, int> GetQuantityBySource(RewardSource source) =>
        GetQuantityByCollectible().FromSource(source);

    public int GetQuantityBySource(RewardSource source, PlayerCollectible collectible) =>
        GetQuantityByCollectible().FromSource(source, collectible.Reference);

    public int GetTotalQuantity() => GetQuantityByCollectible().TotalQuantity();
}
