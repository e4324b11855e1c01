/*
 * Decides what the goals screen shows. It brings progress up to date, fills the view, then picks
 * the completed message, the cap message or the goal rows, and last marks the progress as seen.
 */
namespace Brindlex.Events;

public sealed class SweepstakesGoalsController(
    ISweepstakesGoalsService service,
    ISweepstakesGoalsView view,
    Action<Goal.UIDestinations> goAction
)
{
    public static Goal.UIDestinations CreateUIDestination(GoalPro.FulfillmentType type) =>
        type switch
        {
            GoalPro.FulfillmentType.FacebookSignin => Goal.UIDestinations.FacebookSignInModal,
            GoalPro.FulfillmentType.ReachLevel => Goal.UIDestinations.HighestUnlockedStage,
            GoalPro.FulfillmentType.SendChallenge => Goal.UIDestinations.SocialChallengePanel,
            _ => Goal.UIDestinations.None,
        };

    public void InitializeView()
    {
        // Comes first, since it can grant entries and complete goals that the view data and the
        // checks below read.
        service.SyncPausedProgressAndGrantRewards();
        view.InitializeView(service.GetViewData(), view.Close);
        // Asked before the cap, because a reached cap in the last period satisfies both and should
        // read as completed.
        if (service.HasPlayerCompletedAllGoals)
            view.ShowCompletedGoalsMessage();
        else if (service.HasCapReached)
            view.ShowGoalsCapMessage();
        else
            ShowGoals();
        // Only after the rows are built: ShowGoals compares last seen with current progress to
        // choose the animation, and marking earlier would make them equal.
        service.MarkAllProgressSeen();
    }

    void ShowGoals()
    {
        view.HideCompletedGoalsMessage();
        foreach (var goal in service.GetGoals())
        {
            Action go = () => goAction(CreateUIDestination(goal.Type));
            if (goal.ProgressLastSeen == goal.CurrentProgress)
                view.InitializeGoal(goal, go);
            else
                view.InitializeGoalAndAnimate(goal, go);
        }
    }
}
