/*
 * Routes each change through one method that finds the live goal, checks a condition, applies the
 * change and writes the row.
 */
namespace Brindlex.Progression;

/// <summary>Changes and stores the goals of placements. Each operation tells whether it did.</summary>
public static class GoalProgresser
{
    /// <summary>
    /// Refused once the player has seen the goal completed.
    /// </summary>
    public static bool AddProgress(string goalReference, int amount) =>
        Change(goalReference, goal => goal.AddProgress(amount), onlyIf: goal => !goal.LastSeenCompleted);

    public static bool SetProgress(string goalReference, int amount) =>
        Change(goalReference, goal => goal.SetProgress(amount));

    public static bool MarkProgressSeen(string goalReference) => Change(goalReference, goal => goal.MarkProgressSeen());

    /// <summary>
    /// A second claim fails the condition, and the caller then grants nothing.
    /// </summary>
    public static bool MarkRewardClaimed(string goalReference) =>
        Change(goalReference, goal => goal.MarkRewardClaimed(), onlyIf: goal => goal.Completed && !goal.RewardClaimed);

    /// <summary>
    /// False means nothing was written: a missing goal is also logged, a refused condition is not.
    /// </summary>
    static bool Change(string goalReference, Action<PlayerGoalPro> change, Predicate<PlayerGoalPro>? onlyIf = null)
    {
        if (PlayerGoalProStore.Get(goalReference) is not { } goal)
        {
            Log.Exception(
                "GoalProgressException",
                $"Tried to fetch goal {goalReference} but player did not have that goal."
            );
            return false;
        }
        if (onlyIf != null && !onlyIf(goal))
            return false;
        change(goal);
        PlayerGoalProStore.Write(goal);
        return true;
    }
}
