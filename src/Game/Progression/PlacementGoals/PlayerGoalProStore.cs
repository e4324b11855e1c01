namespace Brindlex.Progression;

/// <summary>The goals of all placements: one live row for each goal, and the emptied rows that the next ones reuse.</summary>
public static class PlayerGoalProStore
{
    sealed class State
    {
        public List<PlayerGoalPro> Live { get; } = [];
        public Stack<PlayerGoalPro> ReusableGoals { get; } = [];
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static List<PlayerGoalPro> AllGoals => [.. Held.Live];

    /// <summary>With the emptied ones, or the server's copy would keep their old goals.</summary>
    public static List<PlayerGoalPro> AllRows => [.. Held.Live, .. Held.ReusableGoals];

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        Database.Load();
        GoalProStore.Load(force);
        Held.Live.Clear();
        Held.ReusableGoals.Clear();
        Database.All<PlayerGoalPro>().ForEach(Add);
        Held.Loaded = true;
    }

    public static void Unload() => Held.Loaded = false;

    public static void Add(PlayerGoalPro goal)
    {
        if (string.IsNullOrEmpty(goal.Reference))
            Held.ReusableGoals.Push(goal);
        else
            Held.Live.Add(goal);
    }

    public static PlayerGoalPro? Get(string reference) => Held.Live.FindLast(goal => goal.Reference == reference);

    public static PlayerGoalPro GetNew() => Held.ReusableGoals.TryPop(out var goal) ? goal : new PlayerGoalPro();

    public static List<PlayerGoalPro> AllByPlacement(string placementReference) =>
        Held.Live.Filter(goal => goal.PlacementReference == placementReference);

    public static void Write(PlayerGoalPro goal) => PlayerTable.Write(goal);

    /// <summary>The emptied row is stored, or the old goal would be back after a restart.</summary>
    public static void Recycle(PlayerGoalPro goal)
    {
        Held.Live.Remove(goal);
        goal.Reset();
        Held.ReusableGoals.Push(goal);
        Write(goal);
    }

    /// <summary>Replaces the table only; the store follows at its next load.</summary>
    public static void Replace(IEnumerable<PlayerGoalPro>? newGoals) => PlayerTable.Replace(newGoals);
}
