/*
 * Hands VIP changes on to BrindlexLogger and keeps no state; only ReceiveRewards does more than
 * forward.
 */
namespace Brindlex.GameAnalytics;

/// <summary>Only reports: the rewards have been granted by then.</summary>
public sealed class VipLogger : IVipLogger
{
    public void LevelUp(int oldLevel, int newLevel) => BrindlexLogger.VipLevelUp(oldLevel, newLevel);

    public void ReceivePoints(Purchase purchase, long points) => BrindlexLogger.VipPointsReceive(purchase, points);

    public void Expire(int oldLevel, int newLevel, DateTime? nextExpiry) =>
        BrindlexLogger.VipChange(oldLevel, newLevel, nextExpiry);

    public void ReceiveRewards(Dictionary<int, List<Reward>> rewardsByTier)
    {
        // One entry for each reward, not each tier: tiers with 1 and 3 rewards make 4. An item
        // missing from the store is logged with a null type.
        foreach (var (tier, rewards) in rewardsByTier)
        foreach (var reward in rewards)
            BrindlexLogger.VipLevelUpRewardReceive(
                tier,
                reward.Reference,
                ItemStore.Get(reward.RewardReference)?.LoggingType,
                reward.Quantity
            );
    }
}
