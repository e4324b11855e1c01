/*
 * Turns a premium reward into a well that shows its prize, its claimed mark and its glow. The
 * factory reads the player's progress once, so a view does not follow later changes by itself.
 */
namespace Brindlex.Events;

public readonly record struct JourneyCollectionPremiumRewardsViewData(
    string EventReference,
    Reward? Reward,
    bool IsPointThresholdMet,
    bool IsClaimed
);

public static class JourneyCollectionPremiumRewardViewDataFactory
{
    public static JourneyCollectionPremiumRewardsViewData Get(EventReward eventReward) =>
        new(
            eventReward.EventReference,
            eventReward.GetReward(),
            eventReward.PlayerParticipation.MetPointThreshold(eventReward),
            eventReward.PlayerParticipation.ClaimedReward(eventReward)
        );
}

/// <summary>One prize on offer. It glows if the player has already climbed past it.</summary>
public sealed class JourneyCollectionPremiumRewardsView : PrizeWell
{
    public JourneyCollectionPremiumRewardsView(JourneyCollectionPremiumRewardsViewData viewData)
    {
        // Without a reward the item stays uninitialised, but the claimed mark and the glow are
        // still set.
        if (viewData.Reward is { } reward)
            Item.Initialize(viewData.EventReference, reward);
        Item.SetClaimed(viewData.IsClaimed);
        Lit = viewData.IsPointThresholdMet;
    }
}
