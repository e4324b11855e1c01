namespace Brindlex.Progression;

/// <summary>Sells and pays the premium rewards of a collection event.</summary>
/// <param name="unlockCost">In hard currency.</param>
public sealed class JourneyCollectionPremiumRewardGranter(User user, int unlockCost)
{
    /// <summary>Does not ask whether the reward was granted before.</summary>
    public bool GrantRewardIfPointThresholdMet(EventReward eventReward)
    {
        if (!PlayerEventParticipationStore.Get(eventReward.EventReference).MetPointThreshold(eventReward))
            return false;
        if (eventReward.GetReward() is not { } reward)
            return false;
        reward.Grant(1, user);
        BrindlexLogger.EventRewardGiven(new GrantedEventReward(eventReward, reward));
        return true;
    }

    /// <summary>The price and the unlock are stored together.</summary>
    public bool UnlockPremiumRewardsIfAffordable(PlayerEventParticipation participation)
    {
        if (!user.CanAffordHardCurrency(unlockCost))
            return false;
        using var transaction = new Transaction();
        user.UseHardCurrency(unlockCost);
        participation.UnlockPremium();
        transaction.Commit();
        return true;
    }
}
