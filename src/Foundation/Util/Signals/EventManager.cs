namespace Brindlex.Util;

/// <summary>Named events for components that hold no reference to whoever raises them. A listener's error reaches the caller.</summary>
public static class EventManager
{
    static readonly List<EventListeningBehaviour> listeners = [],
        persistentListeners = [];

    public static void Trigger(EventKey key) => listeners.ToList().ForEach(listener => listener.OnTrigger(key));

    public static void Trigger<T>(EventKey<T> key, T data) =>
        listeners.ToList().ForEach(listener => listener.OnTrigger(key, data));

    public static Action Action(EventKey key) => () => Trigger(key);

    public static Action Action<T>(EventKey<T> key, T data) => () => Trigger(key, data);

    public static Action ActionByName(string name) => Action(new EventKey(name));

    public static Action ActionByName<T>(string name, T data) => Action(new EventKey<T>(name), data);

    /// <summary>A change of scenes begins. Those who outlive it hear nothing until <see cref="ClearAllOnSceneLoad"/>.</summary>
    public static void ClearUnAwoken()
    {
        listeners.RemoveAll(listener => !listener.Awoken);
        persistentListeners.AddRange(listeners.Filter(listener => listener.NotDestroyedOnLoad));
        listeners.RemoveAll(listener => listener.NotDestroyedOnLoad);
    }

    public static void ClearAllOnSceneLoad()
    {
        listeners.Clear();
        listeners.AddRange(persistentListeners);
        persistentListeners.Clear();
    }

    internal static void AddListener(EventListeningBehaviour listener) => listeners.Add(listener);

    internal static void RemoveListener(EventListeningBehaviour listener)
    {
        listeners.Remove(listener);
        persistentListeners.Remove(listener);
    }
}
