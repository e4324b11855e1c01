/*
 * Pays soft currency for the highest reward the score reaches, whatever the player's rank, and
 * never pays hard currency. JackpotTiers turns the score into an amount; this class then holds
 * back the top amount when the stake does not unlock it.
 */
namespace Brindlex.Match;

/// <summary>Pays by score alone. The jackpot itself needs a stake that unlocks it.</summary>
public sealed class JackpotRewardAmounts(Stage stage, JackpotTiers tiers, Stage highestUnlockedStage, IBetTier bet)
    : IRewardAmounts
{
    public bool ContinuousSoftCurrencyIncreaseWithPoints => false;

    public bool DropsCollectibles() => stage.DropsCollectibles;

    public int CollectibleQuantity() =>
        Math.Max(1, (bet.CollectibleMultiplier * highestUnlockedStage.CollectibleQuantity).RoundToNearestInt());

    public int XPQuantity() => (bet.XpMultiplier * highestUnlockedStage.XpReward).RoundToNearestInt();

    public long HardCurrencyQuantity(int playerRank, int playerScore) => 0;

    public long SoftCurrencyQuantity(int playerRank, int playerScore)
    {
        var reward = tiers.GetRewardAmountBasedOnScore(playerScore);
        if (!IsJackpotReward(reward) || JackpotHelper.IsJackpotUnlocked(bet))
            return reward;
        // With tiers of 100, 300 and 5000, a jackpot score at too low a stake pays 300. A single
        // tier leaves nothing below it, so 0.
        return tiers.GetRewardsForAllTiers() is [.., var belowJackpot, _] ? belowJackpot : 0;
    }

    public bool IsJackpotReward(long reward) => reward == tiers.GetRewardsForAllTiers()[^1];
}
