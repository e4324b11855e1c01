/*
 * Holds the current session id and the callback that hears of a new one, both in one state object
 * of the current run.
 */
namespace Brindlex.Analytics;

public static class SessionIdManager
{
    sealed class State
    {
        public Guid SessionId { get; set; } = Guid.NewGuid();
        public Action<Guid>? OnSessionIdChanged { get; set; }
    }

    static State Held => Lifetime.Run.Of<State>();

    public static Guid SessionId
    {
        get => Held.SessionId;
        set => Held.SessionId = value;
    }

    public static Action<Guid>? OnSessionIdChanged
    {
        get => Held.OnSessionIdChanged;
        set => Held.OnSessionIdChanged = value;
    }

    public static void SetNewSessionId()
    {
        Logger.Debug("Setting a new session ID");
        SessionId = Guid.NewGuid();
        // The new id is stored first, so a callback that reads SessionId sees it.
        OnSessionIdChanged?.Invoke(SessionId);
    }
}
