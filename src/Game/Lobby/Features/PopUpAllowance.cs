namespace Brindlex.Lobby;

/// <summary>
/// How many more boxes may open unasked at this entry to the lobby. What cannot wait is counted first; the rest asks
/// before it is queued, and if refused asks again at the next entry.
/// </summary>
public sealed class PopUpAllowance
{
    // The room or panel that a match leads back to counts as one.
    int left = SettingStore.GetInt("lobby.pop_ups_per_entry") - (LobbyPopUps.AnyQueued ? 1 : 0);

    public bool HasRoom => left > 0;

    /// <summary>For boxes that open whatever is left.</summary>
    public void Count(int boxes = 1) => left -= boxes;

    /// <returns>False, with nothing counted, if they do not all fit.</returns>
    public bool TryTake(int boxes = 1)
    {
        if (boxes > left)
            return false;
        Count(boxes);
        return true;
    }
}
