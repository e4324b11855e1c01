/*
 * Pays collectibles and XP only; both currency amounts are 0 whatever the rank or score. The
 * tournament supplies the multipliers and the highest unlocked stage the base amounts. Products
 * are cut down to whole numbers, but never below 1: 1.5 × 3 gives 4, 0.2 × 3 gives 1.
 */
namespace Brindlex.Match;

public sealed class TournamentRewardAmounts(Tournament tournament, Stage highestUnlockedStage) : IRewardAmounts
{
    /// <summary>
    /// Both references must be known to their stores, as the amounts read both objects without a
    /// null check.
    /// </summary>
    public TournamentRewardAmounts(PlayerTournamentParticipation participation)
        : this(
            TournamentStore.Get(participation.TournamentReference)!,
            StageStore.Get(participation.LastUnlockedStageReference)!
        ) { }

    public bool ContinuousSoftCurrencyIncreaseWithPoints => false;

    public bool DropsCollectibles() => highestUnlockedStage.DropsCollectibles;

    public int CollectibleQuantity() =>
        Math.Max(1, (int)(tournament.CollectibleMultiplier * highestUnlockedStage.CollectibleQuantity));

    public int XPQuantity() => Math.Max(1, (int)(tournament.XpMultiplier * highestUnlockedStage.XpReward));

    public long SoftCurrencyQuantity(int playerRank, int playerScore) => 0;

    public long HardCurrencyQuantity(int playerRank, int playerScore) => 0;
}
