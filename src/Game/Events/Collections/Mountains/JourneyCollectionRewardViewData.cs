/*
 * Asks the participation whether a reward is locked and whether it is claimed, and packs both
 * answers for the prize's view.
 */
namespace Brindlex.Events;

public readonly record struct JourneyCollectionRewardViewData(bool IsLocked, bool IsClaimed);

public static class JourneyCollectionRewardViewDataFactory
{
    public static JourneyCollectionRewardViewData Get(
        PlayerEventParticipation participation,
        EventReward eventReward
    ) => new(participation.LockedReward(eventReward), participation.ClaimedReward(eventReward));
}
