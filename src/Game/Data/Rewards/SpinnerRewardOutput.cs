namespace Brindlex.Data;

/// <summary>A prize of the spinner; only soft currency grows with the highest unlocked stage.</summary>
public sealed class SpinnerRewardOutput(Reward reward, float husMultiplier, float prizeMultiplier) : Reward(reward)
{
    public override int Quantity =>
        (int)(RewardQuantity * (RewardReference == Item.SOFT_CURRENCY ? husMultiplier : 1) * prizeMultiplier);
}
