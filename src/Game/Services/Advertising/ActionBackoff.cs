namespace Brindlex.Services;

/// <summary>Runs an action no more often than an interval allows that grows with every try, until it is reset.</summary>
public sealed class ActionBackoff(
    Action toDo,
    int exponentialSecondsBase = 2,
    double minBackoffTime = 0,
    double maxBackoffTime = 60
)
{
    DateTime lastAttempt = DateTime.MinValue;
    int tries;
    Routine? backoffedAction;

    public DateTime NextAttemptTime =>
        tries < 1
            ? lastAttempt
            : lastAttempt.AddSeconds(
                Math.Min(maxBackoffTime, Math.Max(minBackoffTime, Math.Pow(exponentialSecondsBase, tries)))
            );

    /// <summary>True when the action ran now; otherwise it will when its time has come.</summary>
    public bool Attempt()
    {
        if (backoffedAction != null)
            return false;
        var delay = (NextAttemptTime - SystemTime.Now).TotalSeconds;
        tries++;
        if (delay > 0)
            backoffedAction = World.Schedule(delay, PerformReqest);
        else
            PerformReqest();
        return delay <= 0;
    }

    public void PerformReqest()
    {
        lastAttempt = SystemTime.Now;
        backoffedAction = null;
        toDo();
    }

    public void Reset()
    {
        tries = 0;
        backoffedAction?.Stop();
        backoffedAction = null;
    }
}
