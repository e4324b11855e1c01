/*
 * Tells which format goals are written in, from the feature switch and from a flag, kept for the
 * player, that says whether stored goals already use format 4.
 */
namespace Brindlex.Data;

/// <summary>From format 4 on, daily goals have slots and count their appearances.</summary>
public static class PlayerGoalFormatHelper
{
    sealed class State
    {
        public bool StoreHasV4PlayerGoals { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static bool StoreHasV4PlayerGoals => Held.StoreHasV4PlayerGoals;

    public static bool ShouldWriteNewPlayerGoalsInV4Format => Feature.Enabled(Feature.GoalsV4);
    /// <summary>
    /// Stays true after the feature is switched off if the flag is set, so existing rows keep
    /// counting.
    /// </summary>
    public static bool ShouldUpdatePlayerGoalsInV4Format =>
        ShouldWriteNewPlayerGoalsInV4Format || StoreHasV4PlayerGoals;

    /// <summary>
    /// The flag is a snapshot and has to be refreshed after the goals change.
    /// </summary>
    public static void UpdateWhetherStoreContainsV4PlayerGoals() =>
        Held.StoreHasV4PlayerGoals = PlayerGoalStore.AllGoals.Exists(goal => goal.IsV4PlayerGoal);
}
