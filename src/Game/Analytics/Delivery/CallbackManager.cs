/*
 * Passes events to registered observers through two overloads, one for the typed track and one for
 * the JSON track. A queue calls in once it has room for an event but before it adds it, so an
 * observer that throws keeps that event out of the queue.
 */
using Brindlex.Protocol.Common;

namespace Brindlex.Analytics;

/// <summary>Observers that see each event as a queue accepts it.</summary>
public static class CallbackManager
{
    sealed record CormetCallback(Action<AnyVorn>? ProtoCallback, Action<BaseEvent>? JsonCallback);

    static OrderedDictionary<string, CormetCallback> Callbacks =>
        Lifetime.Run.Of<OrderedDictionary<string, CormetCallback>>();

    /// <summary>An identifier that is registered already keeps what it has.</summary>
    public static void RegisterCallback(
        string identifier,
        Action<AnyVorn>? protoEventAction = null,
        Action<BaseEvent>? jsonEventAction = null
    ) => Callbacks.TryAdd(identifier, new(protoEventAction, jsonEventAction));

    public static bool UnregisterCallback(string identifier) => Callbacks.Remove(identifier);

    public static void UnregisterAllCallbacks() => Callbacks.Clear();

    internal static void CallCallbacks(AnyVorn envelope)
    {
        // Observers run in the order of their registration; one that adds or removes an entry from
        // in here breaks the enumeration.
        foreach (var callback in Callbacks.Values)
            callback.ProtoCallback?.Invoke(envelope);
    }

    internal static void CallCallbacks(BaseEvent record)
    {
        foreach (var callback in Callbacks.Values)
            callback.JsonCallback?.Invoke(record);
    }
}
