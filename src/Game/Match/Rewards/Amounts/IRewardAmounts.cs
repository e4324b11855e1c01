namespace Brindlex.Match;

/// <summary>What one mode pays for a match, before boosts.</summary>
public interface IRewardAmounts
{
    /// <summary>The soft-currency payout grows with every point, so scores may be shown as currency.</summary>
    bool ContinuousSoftCurrencyIncreaseWithPoints { get; }

    bool DropsCollectibles();

    /// <summary>Copies for one right answer.</summary>
    int CollectibleQuantity();

    /// <param name="playerRank">1 is first.</param>
    long SoftCurrencyQuantity(int playerRank, int playerScore);

    long HardCurrencyQuantity(int playerRank, int playerScore);
    int XPQuantity();
}
