namespace Brindlex.Lobby;

/// <summary>
/// How many more boxes may open unasked at this entry to the lobby. What cannot wait is counted first. The rest asks, and
/// is queued as far as it fits, the most urgent first; what is refused asks again at the next entry.
/// </summary>
public sealed class PopUpAllowance
{
    readonly PriorityQueue<Action, (int, int)> asking = new();

    // The room or panel that a match leads back to counts as one.
    int left = SettingStore.GetInt("lobby.pop_ups_per_entry") - (LobbyPopUps.AnyQueued ? 1 : 0);

    public bool HasRoom => left > 0;

    /// <summary>For boxes that open whatever is left.</summary>
    public void Count(int boxes = 1) => left -= boxes;

    /// <summary>Queues the pop-up if there is still room for it when its turn comes.</summary>
    public void Ask(ActionType type, int boxes = 1) =>
        InTurn(
            type,
            () =>
            {
                if (TryTake(boxes))
                    LobbyPopUps.Queue(type);
            }
        );

    /// <param name="type">Says how urgent it is. None for what comes after all the lobby's own pop-ups.</param>
    /// <param name="ask">May take what is left by then.</param>
    public void InTurn(ActionType? type, Action ask) =>
        asking.Enqueue(ask, (type is { } own ? -LobbyPopUps.PriorityOf(own) : 1, asking.Count));

    /// <returns>False, with nothing counted, if they do not all fit.</returns>
    public bool TryTake(int boxes = 1)
    {
        if (boxes > left)
            return false;
        Count(boxes);
        return true;
    }

    /// <summary>All have asked.</summary>
    public void Settle()
    {
        while (asking.TryDequeue(out var ask, out _))
            Guarded.Run(ask);
    }
}
