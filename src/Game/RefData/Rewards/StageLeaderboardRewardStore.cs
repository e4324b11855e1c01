namespace Brindlex.RefData;

public static class StageLeaderboardRewardStore
{
    const string BoardWithoutStage = "daily_cumulative_earned";

    static readonly Dictionary<Leaderboard.Key, LeaderboardRewards> rewardsByLeaderboard = [];
    static bool loaded;

    public static void Load(bool force = false)
    {
        if (loaded && !force)
            return;
        ReferenceDataStore.Load();
        var tiers = ReferenceDataStore.RefData.All<RewardTier>().ToDictionary(tier => tier.Reference, tier => tier);
        rewardsByLeaderboard.Clear();
        foreach (var reward in ReferenceDataStore.RefData.All<StageLeaderboardReward>())
        {
            var key = new Leaderboard.Key(reward.LeaderboardType, reward.StageReference, true);
            if (!rewardsByLeaderboard.TryGetValue(key, out var rewards))
                Add(key, rewards = new LeaderboardRewards());
            rewards.Add(tiers[reward.RewardTierReference], reward);
        }
        loaded = true;
    }

    public static void Unload() => loaded = false;

    public static LeaderboardRewards Get(string leaderboardType, string? otherReference)
    {
        var key = new Leaderboard.Key(
            leaderboardType,
            leaderboardType == BoardWithoutStage ? null : otherReference,
            true
        );
        return rewardsByLeaderboard.GetValueOrDefault(key) ?? new LeaderboardRewards();
    }

    public static void Add(Leaderboard.Key key, LeaderboardRewards rewards) => rewardsByLeaderboard[key] = rewards;
}
