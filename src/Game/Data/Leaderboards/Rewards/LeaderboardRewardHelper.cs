/*
 * Works out how much of a reward is paid. Without a participation or its tournament, the listed
 * quantity stands.
 */
namespace Brindlex.Data;

/// <summary>A tournament's prizes in soft currency scale with the stage that the player had reached on joining.</summary>
public sealed class LeaderboardRewardHelper(PlayerTournamentParticipation? participation = null)
{
    public int GetRewardQuantity(StageLeaderboardReward reward) =>
        participation?.Tournament is { } tournament
            ? GetRewardQuantityForTournament(
                tournament,
                StageStore.Get(participation.LastUnlockedStageReference),
                reward
            )
            : reward.RewardQuantity;

    /// <summary>
    /// Only soft currency scales: a quantity of 50, a stage cost of 2,000 and a multiplier of 3
    /// give 300,000. The cast to long keeps the product from wrapping in int, and a result beyond
    /// int.MaxValue is capped there.
    /// </summary>
    public static int GetRewardQuantityForTournament(
        Tournament tournament,
        Stage? lastUnlockedStage,
        StageLeaderboardReward reward
    ) =>
        lastUnlockedStage == null || reward.RewardReference != Item.SOFT_CURRENCY
            ? reward.RewardQuantity
            : int.CreateSaturating(
                (long)reward.RewardQuantity * lastUnlockedStage.Cost(1, null).Amount * tournament.CostMultiplier
            );
}
