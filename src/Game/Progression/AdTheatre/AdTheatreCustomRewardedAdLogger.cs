/*
 * Logs the watch click with the goal's progress as it stands when AdShown runs; a reference that
 * finds no goal logs nothing.
 */
namespace Brindlex.Progression;

public sealed class AdTheatreCustomRewardedAdLogger(IGoalDelegator delegator, string reference)
    : IRewardedAdCustomAdShownLogger
{
    public void AdShown()
    {
        if (delegator.GetGoalByReference(reference) is { } goal)
            BrindlexLogger.AdTheatreWatchButtonClick(goal.Reference, goal.CurrentProgress, goal.ProgressRequirement);
    }
}
