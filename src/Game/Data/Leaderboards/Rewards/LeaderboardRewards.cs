/*
 * Keeps each reward twice: under its tier, for lookups by rank or reference, and in one flat list
 * that remembers the order of adding. Add and Reset change both together, and they must stay in
 * step.
 */
namespace Brindlex.Data;

/// <summary>What one leaderboard pays, by reward tier.</summary>
public sealed class LeaderboardRewards
{
    readonly Dictionary<RewardTier, List<StageLeaderboardReward>> rewards = [];
    readonly List<StageLeaderboardReward> unstructuredRewards = [];

    public void Add(RewardTier tier, StageLeaderboardReward reward)
    {
        rewards.CreateOrAddToList(tier, reward);
        unstructuredRewards.Add(reward);
    }

    public void Reset()
    {
        rewards.Clear();
        unstructuredRewards.Clear();
    }

    /// <summary>
    /// Builds a new sorted set at each call, for example rank 1, ranks 2 to 10, the top 5 percent,
    /// the top 20 percent.
    /// </summary>
    public OrderedSet<RewardTier> OrderedTiers()
    {
        var ordered = new OrderedSet<RewardTier>(RewardTierComparer);
        foreach (var tier in rewards.Keys)
            ordered.Add(tier);
        return ordered;
    }

    /// <summary>
    /// Takes the first fitting tier in the dictionary's order, not the sorted one. Null when the
    /// rank earns nothing.
    /// </summary>
    public RewardTier? FindRewardTier(int rank, long totalEntries) =>
        rewards.Keys.ToList().Find(tier => tier.Fits(rank, totalEntries));

    /// <summary>
    /// Returns the stored list itself, so a caller's change to it would change the rewards.
    /// </summary>
    public List<StageLeaderboardReward>? Get(RewardTier tier) => rewards.GetValueOrDefault(tier);

    public List<StageLeaderboardReward>? Get(string? rewardTierReference) =>
        rewards.Keys.ToList().Find(tier => tier.Reference == rewardTierReference) is { } found ? rewards[found] : null;

    /// <summary>
    /// The first reward added, whatever its tier, or "" when there are none.
    /// </summary>
    public string GetMainRewardReference() => unstructuredRewards.FirstOrDefault()?.RewardReference ?? "";

    /// <summary>Ranks first, from the top; then percentages, the narrowest first.</summary>
    static int RewardTierComparer(RewardTier a, RewardTier b) =>
        (IsByRank(a), IsByRank(b)) switch
        {
            (true, true) => a.Min.CompareTo(b.Min),
            (true, false) => -1,
            (false, true) => 1,
            _ => a.Max.CompareTo(b.Max),
        };

    static bool IsByRank(RewardTier tier) => tier.RangeType == RewardTier.TierRangeType.Rank;
}
