namespace Brindlex.Progression;

/// <summary>The goals of all placements: one live row for each goal, and the emptied rows that the next ones reuse.</summary>
public static class PlayerGoalProStore
{
    static readonly List<PlayerGoalPro> live = [];
    static readonly Stack<PlayerGoalPro> reusableGoals = [];
    static bool loaded;

    public static List<PlayerGoalPro> AllGoals => [.. live];

    public static void Load(bool force = false)
    {
        if (loaded && !force)
            return;
        Database.Load();
        GoalProStore.Load(force);
        live.Clear();
        reusableGoals.Clear();
        Database.All<PlayerGoalPro>().ForEach(Add);
        loaded = true;
    }

    public static void Unload() => loaded = false;

    public static void Add(PlayerGoalPro goal)
    {
        if (string.IsNullOrEmpty(goal.Reference))
            reusableGoals.Push(goal);
        else
            live.Add(goal);
    }

    public static PlayerGoalPro? Get(string reference) => live.FindLast(goal => goal.Reference == reference);

    public static PlayerGoalPro GetNew() => reusableGoals.TryPop(out var goal) ? goal : new PlayerGoalPro();

    public static List<PlayerGoalPro> AllByPlacement(string placementReference) =>
        live.Filter(goal => goal.PlacementReference == placementReference);

    public static void Write(PlayerGoalPro goal) => PlayerTable.Write(goal);

    /// <summary>The emptied row is stored, or the old goal would be back after a restart.</summary>
    public static void Recycle(PlayerGoalPro goal)
    {
        live.Remove(goal);
        goal.Reset();
        reusableGoals.Push(goal);
        Write(goal);
    }

    /// <summary>Replaces the table only; the store follows at its next load.</summary>
    public static void Replace(IEnumerable<PlayerGoalPro>? newGoals) => PlayerTable.Replace(newGoals);
}
