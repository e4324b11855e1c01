/*
 * Groups the leaderboard rewards by board, so that Get answers from a dictionary. Load has to run
 * first: it loads the reference data, joins each reward to its tier and files it under the board's
 * type and stage. Unload only clears the flag, so the old groups still answer until the next Load
 * rebuilds them.
 */
namespace Brindlex.RefData;

public static class StageLeaderboardRewardStore
{
    const string BoardWithoutStage = "daily_cumulative_earned";

    sealed class State
    {
        public Dictionary<Leaderboard.Key, LeaderboardRewards> RewardsByLeaderboard { get; } = [];
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Run.Of<State>();

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        ReferenceDataStore.Load();
        var tiers = ReferenceDataStore.RefData.All<RewardTier>().ToDictionary(tier => tier.Reference, tier => tier);
        Held.RewardsByLeaderboard.Clear();
        foreach (var reward in ReferenceDataStore.RefData.All<StageLeaderboardReward>())
        {
            var key = new Leaderboard.Key(reward.LeaderboardType, reward.StageReference, true);
            if (!Held.RewardsByLeaderboard.TryGetValue(key, out var rewards))
                Add(key, rewards = new LeaderboardRewards());
            rewards.Add(tiers[reward.RewardTierReference], reward);
        }
        Held.Loaded = true;
    }

    public static void Unload() => Held.Loaded = false;

    public static LeaderboardRewards Get(string leaderboardType, string? otherReference)
    {
        // Has to match the key built in Load. For the board without a stage the caller's reference
        // is dropped, so its records are found only under a null stage.
        var key = new Leaderboard.Key(
            leaderboardType,
            leaderboardType == BoardWithoutStage ? null : otherReference,
            true
        );
        return Held.RewardsByLeaderboard.GetValueOrDefault(key) ?? new LeaderboardRewards();
    }

    public static void Add(Leaderboard.Key key, LeaderboardRewards rewards) => Held.RewardsByLeaderboard[key] = rewards;
}
