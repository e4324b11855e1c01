namespace Brindlex.App;

/// <summary>
/// Pop-ups that wait for a scene, the delegator, to be shown there one at a time, the most urgent first.
/// A priority is taken only once: a second action of that priority is dropped.
/// </summary>
public static class ActionStore
{
    /// <summary>The lobby's name as a delegator.</summary>
    public const string Lobby = "lobby";

    sealed class State
    {
        public Dictionary<string, OrderedSet<DeferredAction>> Actions { get; } = [];
        public Dictionary<string, Dictionary<ActionType, Action<object?>>> ActionMap { get; } = [];
    }

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>Actions queued before the scene was loaded stay.</summary>
    public static void LoadActionMap(string delegator, Dictionary<ActionType, Action<object?>> actionDict) =>
        Held.ActionMap[delegator] = actionDict;

    public static void Queue(string delegator, ActionType actionType, int priority, object? data = null) =>
        QueueOf(delegator).Add(new DeferredAction(actionType, priority, data));

    public static bool IsQueued(string delegator, ActionType type) =>
        QueueOf(delegator).GetList().Exists(action => action.Type == type);

    public static DeferredAction GetFirstInQueue(string delegator) => QueueOf(delegator).FirstOrDefault();

    public static DeferredAction PopFirstInQueue(string delegator) => QueueOf(delegator).PopMax();

    /// <summary>Runs the most urgent action that the delegator has a handler for.</summary>
    public static void Flush(string delegator)
    {
        while (PopFirstInQueue(delegator) is { Type: not ActionType.Null } action)
        {
            if (Held.ActionMap.GetValueOrDefault(delegator)?.GetValueOrDefault(action.Type) is { } handler)
            {
                handler(action.Data);
                return;
            }
            Log.Warning($"'{delegator}' has no handler for {action.Type}.");
        }
    }

    /// <summary>The follow-up of a deferred pop-up: closing one shows the next.</summary>
    public static void Run(string delegator, Action? action)
    {
        action?.Invoke();
        Flush(delegator);
    }

    public static void RemoveAllActions()
    {
        Held.Actions.Clear();
        Held.ActionMap.Clear();
    }

    static OrderedSet<DeferredAction> QueueOf(string delegator) =>
        Held.Actions.GetValueOrDefault(delegator)
        ?? (Held.Actions[delegator] = new((x, y) => y.Priority.CompareTo(x.Priority)));
}
