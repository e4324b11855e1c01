/*
 * Decides whether goals are handled in format 4. New goals follow the feature switch; updates also
 * use it while the store holds such goals.
 */
namespace Brindlex.Progression;

/// <summary>From format 4 on, daily goals have slots and count their appearances.</summary>
public static class PlayerGoalFormatHelper
{
    /// <summary>
    /// A snapshot, false until UpdateWhetherStoreContainsV4PlayerGoals runs.
    /// </summary>
    public static bool StoreHasV4PlayerGoals { get; private set; }

    public static bool ShouldWriteNewPlayerGoalsInV4Format => Feature.Enabled(Feature.GoalsV4);
    public static bool ShouldUpdatePlayerGoalsInV4Format =>
        ShouldWriteNewPlayerGoalsInV4Format || StoreHasV4PlayerGoals;

    public static void UpdateWhetherStoreContainsV4PlayerGoals() =>
        StoreHasV4PlayerGoals = PlayerGoalStore.AllGoals.Exists(goal => goal.IsV4PlayerGoal);
}
