/*
 * Pays for a watched advertisement with one step of progress on each goal in the map, through that
 * goal's own delegator.
 */
namespace Brindlex.Progression;

public sealed class AdTheatreRewardedAdPlacementLogic(Dictionary<string, IGoalDelegator> goalRefToDelegator)
    : IRewardedAdPlacementLogic
{
    const int ProgressAmount = 1;

    public bool AllowedToWatch() => true;

    public void GrantReward()
    {
        foreach (var (reference, delegator) in goalRefToDelegator)
            delegator.AddProgress(reference, ProgressAmount);
    }
}
