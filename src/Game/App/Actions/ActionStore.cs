namespace Brindlex.App;

/// <summary>
/// Pop-ups that wait for a scene, the delegator, to be shown there one at a time, the most urgent first.
/// A priority is taken only once: a second action of that priority is dropped.
/// </summary>
public static class ActionStore
{
    /// <summary>The lobby's name as a delegator.</summary>
    public const string Lobby = "lobby";

    static readonly Dictionary<string, OrderedSet<DeferredAction>> actions = [];
    static readonly Dictionary<string, Dictionary<ActionType, Action<object?>>> actionMap = [];

    static ActionStore() => Vesker.ShutDown += RemoveAllActions;

    /// <summary>Actions queued before the scene was loaded stay.</summary>
    public static void LoadActionMap(string delegator, Dictionary<ActionType, Action<object?>> actionDict) =>
        actionMap[delegator] = actionDict;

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
            if (actionMap.GetValueOrDefault(delegator)?.GetValueOrDefault(action.Type) is { } handler)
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
        actions.Clear();
        actionMap.Clear();
    }

    static OrderedSet<DeferredAction> QueueOf(string delegator) =>
        actions.GetValueOrDefault(delegator) ?? (actions[delegator] = new((x, y) => y.Priority.CompareTo(x.Priority)));
}
