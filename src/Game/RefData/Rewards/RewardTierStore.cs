/*
 * Keeps the rank ranges that StageLeaderboardReward looks up by reference.
 */
namespace Brindlex.RefData;

public abstract class RewardTierStore : ReferenceStore<RewardTier>;
