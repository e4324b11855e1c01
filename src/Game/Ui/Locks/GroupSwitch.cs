namespace Brindlex.Ui;

/// <summary>A switch that leaves a state only when the last holder of that state has given its key back.</summary>
public sealed class GroupSwitch(bool initialState)
{
    readonly GroupLock on = new(),
        off = new();

    public bool CurrentlyOn { get; private set; } = initialState;

    /// <summary>Whether a change to that state has to wait for a holder of the other one.</summary>
    public bool IsHeldFrom(bool onState) => onState != CurrentlyOn && (onState ? off : on).IsLocked;

    /// <param name="onComplete">Gets the key that holds the state, once that is reached.</param>
    public void ToggleAndLock(bool onState, Action<Action> onComplete)
    {
        var (wanted, other) = onState ? (on, off) : (off, on);
        var key = wanted.GetNewKey();
        if (onState != CurrentlyOn && other.IsLocked)
        {
            other.AddNextUnlockListener(() => ToggleAndLock(onState, onComplete));
            other.AddNextUnlockListener(key);
            return;
        }
        CurrentlyOn = onState;
        onComplete(key);
    }

    /// <returns>The key, at once, even if the state is not reached yet.</returns>
    public Action ToggleAndLock(bool onState, Action? onComplete = null)
    {
        var key = (onState ? on : off).GetNewKey();
        ToggleAndLock(onState, inner => Guarded.Run(onComplete, inner));
        return key;
    }

    public void ToggleOnAndLock(Action<Action> onComplete) => ToggleAndLock(true, onComplete);

    public void ToggleOffAndLock(Action<Action> onComplete) => ToggleAndLock(false, onComplete);

    public Action ToggleOnAndLock(Action? onComplete = null) => ToggleAndLock(true, onComplete);

    public Action ToggleOffAndLock(Action? onComplete = null) => ToggleAndLock(false, onComplete);

    public void Kill()
    {
        on.Kill();
        off.Kill();
    }
}
