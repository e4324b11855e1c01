namespace Brindlex.Data;

/// <summary>The goals of all placements: one live row for each goal, and the emptied rows that the next ones reuse.</summary>
public sealed class PlayerGoalProStore : PlayerStore<PlayerGoalProStore, PlayerGoalPro>
{
    readonly List<PlayerGoalPro> live = [];
    readonly Stack<PlayerGoalPro> reusableGoals = [];

    public static List<PlayerGoalPro> AllGoals => [.. Held.live];

    public static void Add(PlayerGoalPro goal)
    {
        if (string.IsNullOrEmpty(goal.Reference))
            Held.reusableGoals.Push(goal);
        else
            Held.live.Add(goal);
    }

    public static PlayerGoalPro? Get(string reference) => Held.live.FindLast(goal => goal.Reference == reference);

    public static PlayerGoalPro GetNew() => Held.reusableGoals.TryPop(out var goal) ? goal : new PlayerGoalPro();

    public static List<PlayerGoalPro> AllByPlacement(string placementReference) =>
        Held.live.Filter(goal => goal.PlacementReference == placementReference);

    /// <summary>The emptied row is stored, or the old goal would be back after a restart.</summary>
    public static void Recycle(PlayerGoalPro goal)
    {
        Held.live.Remove(goal);
        goal.Reset();
        Held.reusableGoals.Push(goal);
        Write(goal);
    }

    protected override void LoadSources(bool force) => GoalProStore.Load(force);

    protected override void Fill(List<PlayerGoalPro> records)
    {
        live.Clear();
        reusableGoals.Clear();
        records.ForEach(Add);
    }
}
