namespace Brindlex.Match;

/// <summary>Scales with what the room's fee is worth. Its currency comes with the streak, not from here.</summary>
public sealed class WinStreakEventRewardAmounts(Stage highestUnlockedStage, Stage winStreakStage) : IRewardAmounts
{
    public bool ContinuousSoftCurrencyIncreaseWithPoints => false;

    public bool DropsCollectibles() => highestUnlockedStage.DropsCollectibles;

    public int CollectibleQuantity() => Scaled(highestUnlockedStage.CollectibleQuantity);

    public int XPQuantity() => Scaled(highestUnlockedStage.XpReward);

    public long SoftCurrencyQuantity(int playerRank, int playerScore) => 0;

    public long HardCurrencyQuantity(int playerRank, int playerScore) => 0;

    int Scaled(int amount) =>
        Math.Max(
            1,
            (amount / StageStore.HardToSoftCurrencyConversionFactor * winStreakStage.Cost(1, null).Amount).FloorToInt()
        );
}
