namespace Brindlex.Progression;

/// <summary>Chooses the one goal that the lobby shows.</summary>
public static class GoalSingleDisplayHelper
{
    public static PlayerGoal? GoalToDisplayAllGoals() => GoalToDisplay(PlayerGoalStore.CurrentGoals);

    /// <summary>A completion not yet seen, else the goal that moved furthest since the player last looked.</summary>
    public static PlayerGoal? GoalToDisplay(List<PlayerGoal> goals)
    {
        if (
            goals.Find(goal => goal.ProgressCompleted && goal.ProgressLastSeen < goal.ProgressRequirement) is
            { } completed
        )
            return completed;

        PlayerGoal? best = null;
        var largest = 0f;
        foreach (var goal in goals)
        {
            var unseen = (float)(goal.Progress - goal.ProgressLastSeen) / goal.ProgressRequirement;
            if (unseen > largest)
            {
                best = goal;
                largest = unseen;
            }
        }
        return best;
    }
}
