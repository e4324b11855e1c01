/*
 * Carries what the premium window needs to show and sell a track, so that the window never handles
 * the granter or the participation itself. The factory reads the collection and the player's
 * participation once, and wraps the granter's methods as delegates. The window calls the unlock
 * delegate first, and the grant delegate for each reward only if that returns true.
 */
namespace Brindlex.Events;

public sealed record JourneyCollectionPremiumRewardsModalData
{
    public required string EventReference { get; init; }
    public required string EventName { get; init; }
    /// <summary>
    /// The state when the record was made; a later purchase does not change it.
    /// </summary>
    public required bool IsPremiumUnlocked { get; init; }
    public required int PremiumRewardsUnlockCost { get; init; }
    /// <summary>
    /// Its order is both the order of the wells in the window and that in which rewards are granted
    /// and animated.
    /// </summary>
    public required List<EventReward> EventPremiumRewards { get; init; }

    /// <summary>Pays a reward if its tier is claimed, and says whether it did.</summary>
    public required Func<EventReward, bool> GrantRewardsAction { get; init; }

    /// <summary>Takes the price and records the unlock, or says that the player cannot afford it.</summary>
    public required Func<bool> UnlockPremiumRewardsIfAffordableAction { get; init; }
    public required Action UpdateBucketViewAction { get; init; }
    public required User User { get; init; }
}

public static class JourneyCollectionPremiumRewardModalDataFactory
{
    /// <summary>
    /// The unlock delegate captures the participation, so the caller of it passes nothing; the
    /// rewards are those of the same event, without the free ones.
    /// </summary>
    public static JourneyCollectionPremiumRewardsModalData Get(
        JourneyCollection journeyCollection,
        PlayerEventParticipation playerParticipation,
        JourneyCollectionPremiumRewardGranter rewardGranter,
        Action updateBucketViewAction,
        User user
    ) =>
        new()
        {
            EventReference = playerParticipation.EventReference,
            EventName = journeyCollection.CollectionRoomTitle(),
            IsPremiumUnlocked = playerParticipation.PremiumUnlocked,
            PremiumRewardsUnlockCost = journeyCollection.PremiumRewardUnlockCost,
            EventPremiumRewards =
            [
                .. EventRewardStore.ForEvent(playerParticipation.EventReference).Where(reward => reward.IsPremium),
            ],
            GrantRewardsAction = rewardGranter.GrantRewardIfPointThresholdMet,
            UnlockPremiumRewardsIfAffordableAction = () =>
                rewardGranter.UnlockPremiumRewardsIfAffordable(playerParticipation),
            UpdateBucketViewAction = updateBucketViewAction,
            User = user,
        };
}
