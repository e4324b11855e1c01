/*
 * Holds the achievements by reference and also groups them by the action that advances them.
 */
namespace Brindlex.RefData;

public abstract class AchievementStore : ReferenceStore<Achievement>
{
    static readonly Grouping byAction = new(achievement => achievement.ActionRequired);

    /// <summary>An achievement that is already there stays.</summary>
    public static new void Add(Achievement achievement)
    {
        if (!ContainsKey(achievement.Reference))
            Set(achievement);
    }

    public static List<Achievement> AllAchievements() => All();

    /// <summary>
    /// Each action once, in the order in which it first turns up.
    /// </summary>
    public static List<string> AllActions() =>
        All().Map(achievement => achievement.ActionRequired).DistinctPreservingOrder();

    /// <summary>
    /// Spread into a new list, so callers may change it without touching the grouping.
    /// </summary>
    public static List<Achievement> GetByAction(string action) => [.. byAction[action]];
}
