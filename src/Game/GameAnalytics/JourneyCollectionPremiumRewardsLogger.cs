/*
 * Reports the unlocking of an event's premium rewards, with the player's progress at that moment
 * and the cost. The participation is looked up once, at construction.
 */
namespace Brindlex.GameAnalytics;

public sealed class JourneyCollectionPremiumRewardsLogger(string eventReference, int unlockCost)
{
    readonly PlayerEventParticipation participation = PlayerEventParticipationStore.Get(eventReference);

    public void OnPremiumRewardsUnlocked()
    {
        var rewards = EventRewardStore.ForEvent(eventReference);
        // Once all rewards are claimed the last one stands in, and an event without rewards
        // reports bucket 0.
        var next = rewards.Find(reward => !participation.ClaimedReward(reward)) ?? rewards.LastOrDefault();
        BrindlexLogger.PremiumRewardsUnlocked(
            eventReference,
            participation.LastTierIndexClaimed,
            participation.PointsEarned,
            next?.BucketNumber ?? 0,
            unlockCost
        );
    }
}
