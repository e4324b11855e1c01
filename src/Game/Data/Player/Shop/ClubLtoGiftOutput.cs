namespace Brindlex.Data;

/// <summary>What every member of the buyer's club receives with a club offer.</summary>
public sealed class ClubLtoGiftOutput(Reward reward) : Reward(reward)
{
    public override int Quantity => ClubRewards.CalculateRewardQuantity(RewardReference, RewardQuantity);
}
