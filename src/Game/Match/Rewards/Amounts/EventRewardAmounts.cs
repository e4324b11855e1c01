/*
 * Works out the pay of a themed room from three sources: the stake's multipliers, the room's own
 * stage and the player's highest unlocked stage. Both currency methods go through
 * CalculateCurrencyAmount, which pays first place only, and only when the item asked for is the
 * room's reward currency.
 */
namespace Brindlex.Match;

/// <summary>A themed room pays like the player's highest unlocked stage.</summary>
public sealed class EventRewardAmounts(IBetTier bet, Stage stage, Stage highestUnlockedStage) : IRewardAmounts
{
    public bool ContinuousSoftCurrencyIncreaseWithPoints => true;

    public bool DropsCollectibles() => highestUnlockedStage.DropsCollectibles;

    public int CollectibleQuantity() =>
        Math.Max(1, (int)(bet.CollectibleMultiplier * highestUnlockedStage.CollectibleQuantity));

    public int XPQuantity() => (bet.XpMultiplier * highestUnlockedStage.XpReward).RoundToNearestInt();

    /// <summary>
    /// Passes a marker instead of a currency name, so soft currency is paid only in a room whose
    /// RewardCurrencyType is that marker.
    /// </summary>
    public long SoftCurrencyQuantity(int playerRank, int playerScore) =>
        CalculateCurrencyAmount(
            Stage.UseHighestUnlockedStage,
            playerRank,
            playerScore,
            highestUnlockedStage.RewardMultiplier
        );

    public long HardCurrencyQuantity(int playerRank, int playerScore) =>
        CalculateCurrencyAmount(Item.HARD_CURRENCY, playerRank, playerScore, stage.RewardMultiplier);

    /// <summary>
    /// The cast drops the fraction: 7 points at 1.5 and a stake multiplier of 1 give 10.5, paid as
    /// 10.
    /// </summary>
    public long CalculateCurrencyAmount(string itemReference, int rank, int score, float stageRewardMultiplier) =>
        rank == 1 && itemReference == stage.RewardCurrencyType
            ? (long)(score * stageRewardMultiplier * bet.SoftCurrencyMultiplier)
            : 0;
}
