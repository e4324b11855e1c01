/*
 * Bases rewards on the highest unlocked stage and the stake, and pays soft currency to first place
 * only.
 */
namespace Brindlex.Match;

public sealed class TurboZEventRewardAmounts(IBetTier bet, Stage highestUnlockedStage) : IRewardAmounts
{
    public bool ContinuousSoftCurrencyIncreaseWithPoints => true;

    public bool DropsCollectibles() => highestUnlockedStage.DropsCollectibles;

    /// <summary>
    /// Cuts the fraction off, while XPQuantity rounds: 1.5 × 3 gives 4 copies here. The minimum of
    /// 1 applies to copies only.
    /// </summary>
    public int CollectibleQuantity() =>
        Math.Max(1, (int)(bet.CollectibleMultiplier * highestUnlockedStage.CollectibleQuantity));

    public int XPQuantity() => (bet.XpMultiplier * highestUnlockedStage.XpReward).RoundToNearestInt();

    public long HardCurrencyQuantity(int playerRank, int playerScore) => 0;

    public long SoftCurrencyQuantity(int playerRank, int playerScore) =>
        playerRank == 1
            ? (
                TurboZHelper.GetTurboZStageMultiplierForHUS(highestUnlockedStage)
                * playerScore
                * bet.SoftCurrencyMultiplier
            ).RoundTo(1)
            : 0;
}
