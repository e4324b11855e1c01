/*
 * Declares the reports on a player's VIP standing: level changes, points, expiry and rewards.
 */
namespace Brindlex.GameAnalytics;

public interface IVipLogger
{
    void LevelUp(int oldLevel, int newLevel);
    void ReceivePoints(Purchase purchase, long points);
    void Expire(int oldLevel, int newLevel, DateTime? nextExpiry);
    void ReceiveRewards(Dictionary<int, List<Reward>> rewardsByTier);
}
