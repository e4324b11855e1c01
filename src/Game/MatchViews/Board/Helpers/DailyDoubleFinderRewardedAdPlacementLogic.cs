namespace Brindlex.MatchViews;

/// <summary>Makes the next use of the finder free.</summary>
/// <param name="status">That of the finder on the board.</param>
public sealed class DailyDoubleFinderRewardedAdPlacementLogic(Logic model, Func<DailyDoubleFinderHelper.Status> status)
    : IRewardedAdPlacementLogic
{
    public bool AllowedToWatch() =>
        status() == DailyDoubleFinderHelper.Status.Active
        && DailyDoubleFinderHelper.GetCost(model.CurrentRoundType, model.FreeDailyDoubleFinderAvailable).FinalCost > 0;

    public void GrantReward() => model.FreeDailyDoubleFinderAvailable = true;
}
