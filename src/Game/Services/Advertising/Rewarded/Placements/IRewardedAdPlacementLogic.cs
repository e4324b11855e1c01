namespace Brindlex.Services;

/// <summary>What one kind of offer gives for an advertisement, and whether it is of any use now.</summary>
public interface IRewardedAdPlacementLogic
{
    /// <summary>None when it gives a free use instead of goods.</summary>
    Reward? RewardToGrant => null;

    bool AllowedToWatch();
    void GrantReward();
}
