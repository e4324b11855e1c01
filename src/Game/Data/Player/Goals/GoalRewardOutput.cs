/*
 * Scales the quantity of a reward and drops the fraction: 5 at a multiplier of 1.5 gives 7.
 */
namespace Brindlex.Data;

public sealed class GoalRewardOutput(Reward reward, float multiplier) : Reward(reward)
{
    public override int Quantity => (int)(RewardQuantity * multiplier);
}
