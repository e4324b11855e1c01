/*
 * Multiplies a reward's base quantity by a figure from the last unlocked stage, which is looked up
 * again at each read. InGameQuestOutput shares MultiplierOn but keeps the stage it was made with.
 */
namespace Brindlex.Data;

/// <summary>A reward that grows with the highest stage that the player has unlocked.</summary>
public sealed class HusScalingReward(Reward reward, int userLevel) : Reward(reward)
{
    public float RewardMultiplier => MultiplierOn(StageStore.LastUnlockedStage(userLevel, false), this);
    /// <summary>
    /// The cast drops the fraction: 5 times 1.5 gives 7.
    /// </summary>
    public override int Quantity => (int)(RewardQuantity * RewardMultiplier);

    /// <summary>
    /// The model is tested first, so a collectible never reaches the choice by reference.
    /// </summary>
    internal static float MultiplierOn(Stage stage, Reward reward) =>
        reward.RewardModel == Reward.Model.Collectible
            ? stage.CollectibleQuantity
            : reward.RewardReference switch
            {
                "xp" => stage.XpReward,
                Item.SOFT_CURRENCY => stage.RewardMultiplier,
                _ => 1,
            };
}
