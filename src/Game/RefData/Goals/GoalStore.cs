namespace Brindlex.RefData;

public abstract class GoalStore : ReferenceStore<Goal>
{
    public const int GOALS_V3_VERSION = 3;
    public const int GOALS_V4_VERSION = 4;
    public const int GOALS_V5_VERSION = 5;

    /// <summary>Replaces a goal with the same reference.</summary>
    public static new void Add(Goal goal) => Set(goal);

    public static List<string> AllTypes() => All().Map(goal => goal.Type).DistinctPreservingOrder();

    /// <summary>The level at which the first goal unlocks; out of reach when there is none.</summary>
    public static int MinLevelForGoals()
    {
        var lowest = int.MaxValue;
        foreach (var goal in All())
            lowest = Math.Min(lowest, goal.StageRequirement?.UnlockLevel ?? int.MaxValue);
        return lowest;
    }

    /// <summary>The candidates for a new set of goals; never one that the player holds.</summary>
    public static List<Goal> NewGoalsForUser(
        User user,
        GoalInterval interval,
        DateTime intervalStart,
        IEnumerable<Goal?> currentGoals
    )
    {
        var candidates = All(goal =>
            goal.Interval == interval
            && user.Level >= goal.StageRequirement?.UnlockLevel
            && (
                !PlayerGoalFormatHelper.ShouldWriteNewPlayerGoalsInV4Format
                || (GoalCriteriaChecker.CriteriaFulfilled(goal, user) && MayAppear(goal, intervalStart))
            )
        );
        foreach (var held in currentGoals.RemoveNull())
            candidates.Remove(held);
        return candidates;
    }

    static bool MayAppear(Goal goal, DateTime intervalStart) =>
        goal.HasNoAppearanceLimit
        || PlayerGoalStore.GetExistingProgressFor(goal) is not { } progress
        || progress.LastAppearanceDate <= intervalStart
        || progress.AppearanceCount < goal.AppearanceLimit;
}
