namespace Brindlex.Lobby;

/// <summary>
/// Shows the pop-ups that wait for the lobby, one at a time. A pop-up is over when no modal is in sight and input is not
/// blocked, so a handler never has to report back; one that plays without a modal blocks input while it does.
/// </summary>
public sealed partial class LobbyPopUps(ModalHost modals) : Component
{
    const string BlockReason = "lobby_pop_ups";

    readonly Dictionary<ActionType, Action<object?>> handlers = [];
    Func<bool>? hold;
    bool begun;

    /// <summary>A pop-up has been taken from the queue; tells which.</summary>
    public event Action<ActionType>? PopUpStarted;

    public static bool AnyQueued => ActionStore.GetFirstInQueue(ActionStore.Lobby).Type != ActionType.Null;

    bool NextIsDue => AnyQueued && hold == null && modals.NumberOfModalsOnStack == 0;

    // A modal on its way out may open the next of its own flow once it is gone.
    bool LobbyIsBusy =>
        modals.AnyModalInSight
        || LevelManager.Instance.IsTransitioning
        || InputManager.BlockReasons.Any(reason => reason != BlockReason);

    /// <summary>From any scene. What is still queued when the lobby is left is dropped.</summary>
    public static void Queue(ActionType type, object? data = null) =>
        ActionStore.Queue(ActionStore.Lobby, type, PriorityOf(type, data), data);

    public static bool IsQueued(ActionType type) => ActionStore.IsQueued(ActionStore.Lobby, type);

    public void Handle(ActionType type, Action handler) => Handle<object?>(type, _ => handler());

    /// <param name="handler">Is given the data that the pop-up was queued with.</param>
    public void Handle<T>(ActionType type, Action<T> handler) =>
        handlers[type] = data =>
        {
            PopUpStarted?.Invoke(type);
            handler((T)data!);
        };

    /// <summary>Keeps the rest back, and leaves the lobby to the player, until the condition no longer holds.</summary>
    public void WaitWhile(Func<bool> condition) => hold = condition;

    /// <summary>The lobby is about to be set up. A press before the first pop-up could open something under it.</summary>
    public void Prepare()
    {
        InputManager.Disable(BlockReason);
        ActionStore.LoadActionMap(ActionStore.Lobby, handlers);
    }

    public void Begin() => begun = true;

    protected override void LateUpdate()
    {
        if (!begun)
            return;
        if (hold?.Invoke() == false)
            hold = null;
        if (NextIsDue && !LobbyIsBusy)
            ShowNext();

        // Input is blocked between two pop-ups, so that nothing opens under the next.
        if (NextIsDue)
            InputManager.Disable(BlockReason);
        else if (InputManager.BlockedFor(BlockReason))
            InputManager.Enable(BlockReason);
    }

    protected override void Destroyed() => ActionStore.RemoveAllActions();

    static void ShowNext()
    {
        var blockedBefore = InputManager.BlockReasons.ToList();
        try
        {
            ActionStore.Flush(ActionStore.Lobby);
        }
        catch (Exception error)
        {
            Engine.Log.Error(error);
            // This handler will not lift any more what it has set.
            foreach (var reason in InputManager.BlockReasons.Except(blockedBefore).ToList())
                InputManager.Enable(reason);
        }
    }
}
