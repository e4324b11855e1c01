namespace Brindlex.Ui;

/// <summary>Locked while any of its keys is out. A key is given back by calling it; only its first call counts.</summary>
public sealed class GroupLock
{
    readonly BroadcastAndForget onLock = new(),
        onUnlock = new();

    public int MissingKeys { get; private set; }
    public bool IsLocked => MissingKeys != 0;

    public Action GetNewKey()
    {
        var returned = false;
        if (++MissingKeys == 1)
            onLock.Broadcast();
        return () =>
        {
            if (returned)
                return;
            returned = true;
            if (--MissingKeys == 0)
                onUnlock.Broadcast();
        };
    }

    public List<Action> GetNewKeys(int numKeys)
    {
        var keys = new List<Action>();
        while (keys.Count < numKeys)
            keys.Add(GetNewKey());
        return keys;
    }

    // Each of these gives the action that removes the listener.
    public Action AddNextLockListener(Action listener) => onLock.AddListener(listener);

    public Action AddNextUnlockListener(Action listener) => onUnlock.AddListener(listener);

    public Action AddPermanentLockListener(Action listener) => onLock.AddPermanentListener(listener);

    public Action AddPermanentUnlockListener(Action listener) => onUnlock.AddPermanentListener(listener);

    public void Kill()
    {
        onLock.Kill();
        onUnlock.Kill();
    }
}
