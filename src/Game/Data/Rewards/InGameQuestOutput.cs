namespace Brindlex.Data;

/// <summary>A quest's reward, scaled by the highest stage that was unlocked when it was made.</summary>
public sealed class InGameQuestOutput(Reward reward, int userLevel) : Reward(reward)
{
    readonly Stage lastUnlockedStage = StageStore.LastUnlockedStage(userLevel, false);

    public float RewardMultiplier => HusScalingReward.MultiplierOn(lastUnlockedStage, this);
    public override int Quantity => RewardQuantity <= 0 ? 0 : Math.Max(1, (int)(RewardQuantity * RewardMultiplier));
}
