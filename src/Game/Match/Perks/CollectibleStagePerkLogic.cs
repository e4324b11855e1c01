/*
 * Estimates the most collectibles a match can give at a bet, from the average amount, the number
 * of questions and the stage's boosts.
 */
namespace Brindlex.Match;

public sealed class CollectibleStagePerkLogic(Stage currentStage, Stage husStage, GameplaySettings gameplaySettings)
{
    public int MaxCollectibles(IBetTier bet)
    {
        var stage = currentStage.Special ? husStage : currentStage;
        var amount =
            SettingStore.GetFloat("win_up_to.average_collectible_amount")
            * (bet.CollectibleMultiplier * gameplaySettings.MaxQuestions * stage.CollectibleQuantity);
        // Each share is taken from the unboosted amount, so boosts add up and do not compound: 100
        // with multipliers of 0.5 and 0.2 gives 170.
        var shares = BoostFactory
            .GetStageBoosts(currentStage)
            .All()
            .Map(boost => amount * boost.CollectibleMultiplier(JourneyMultiplierBoost.ALL_COLLECTIBLES_REFERENCE));
        return (amount + shares.SumInSinglePrecision()).RoundToNearestInt();
    }
}
