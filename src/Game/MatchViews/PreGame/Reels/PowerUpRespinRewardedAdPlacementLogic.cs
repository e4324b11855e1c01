namespace Brindlex.MatchViews;

/// <summary>Makes the next spin of a reel free, until the player has paid for one.</summary>
public sealed class PowerUpRespinRewardedAdPlacementLogic(PregamePowerUpSlotsLogic slotsLogic, Func<int> respinCount)
    : IRewardedAdPlacementLogic
{
    public bool AllowedToWatch() => respinCount() < 1;

    public void GrantReward()
    {
        slotsLogic.IsFreeAdSpinAvailable = true;
        slotsLogic.AdsWatchedCount++;
    }
}
