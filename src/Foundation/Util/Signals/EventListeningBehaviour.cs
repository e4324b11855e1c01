namespace Brindlex.Util;

/// <summary>
/// A node that hears the events of the <see cref="EventManager"/>, with one callback for each key. It joins once, when it
/// is created or first listens, and leaves with its scene.
/// </summary>
public class EventListeningBehaviour : Node
{
    readonly Dictionary<object, Delegate> actions = [];
    bool initialized;

    public bool NotDestroyedOnLoad { get; private set; }
    public bool Awoken { get; private set; }

    public void Listen(EventKey key, Action callback) => Register(key, callback);

    public void Listen<T>(EventKey<T> key, Action<T> callback) => Register(key, callback);

    public void RemoveListenerForEvent(EventKey key) => actions.Remove(key);

    public void RemoveListenerForEvent<T>(EventKey<T> key) => actions.Remove(key);

    public void RemoveListenersForAllEvents() => actions.Clear();

    public bool OnTrigger(EventKey key) => ((Action?)CallbackFor(key)).SafeInvoke();

    public bool OnTrigger<T>(EventKey<T> key, T data) => ((Action<T>?)CallbackFor(key)).SafeInvoke(data);

    public void DontDestroyOnLoad()
    {
        NotDestroyedOnLoad = true;
        World.Keep(this);
    }

    protected override void Created()
    {
        Awoken = true;
        InitializeIfRequired();
    }

    protected override void Destroyed() => EventManager.RemoveListener(this);

    Delegate? CallbackFor(object key) => this.Exists() && !IsLeaving ? actions.GetValueOrDefault(key) : null;

    void Register(object key, Delegate callback)
    {
        InitializeIfRequired();
        actions[key] = callback;
    }

    void InitializeIfRequired()
    {
        if (!initialized)
            EventManager.AddListener(this);
        initialized = true;
    }
}
