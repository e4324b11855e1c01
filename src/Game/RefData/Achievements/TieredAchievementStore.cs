/*
 * Holds the tiered achievements and filters those that aren't disabled by action or by state.
 */
namespace Brindlex.RefData;

public abstract class TieredAchievementStore : ReferenceStore<TieredAchievement>
{
    /// <summary>One that is already there stays.</summary>
    public static new void Add(TieredAchievement tiered)
    {
        if (!ContainsKey(tiered.Reference))
            Set(tiered);
    }

    public static List<TieredAchievement> AllActive() => All(tiered => !tiered.Disabled);

    /// <summary>
    /// Judged by the first tier alone, whose action in camel case must equal the enum's name. One
    /// whose first tier can't be found is left out.
    /// </summary>
    public static List<TieredAchievement> AllByAction(TieredAchievementHelper.ActionType actionType) =>
        AllActive().Filter(tiered => tiered.TierOneAchievement?.ActionRequired.Camelize() == actionType.ToString());

    /// <summary>
    /// The state is worked out anew for each one at every call.
    /// </summary>
    public static List<TieredAchievement> AllByState(TieredAchievementHelper.StateType state) =>
        AllActive().Filter(tiered => new TieredAchievementHelper(tiered).GetState() == state);
}
