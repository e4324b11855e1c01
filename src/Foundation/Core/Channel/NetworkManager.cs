using System.Threading.Tasks;

namespace Brindlex.Core;

/// <summary>
/// The way to the game server for all but the REST services: named requests out, named events in. Every event of every
/// reply reaches the listeners of its name, whatever request it came with.
/// </summary>
public static class NetworkManager
{
    static readonly NetworkEventManager Manager = new();

    static NetworkEventManager Initialized =>
        Manager.Endpoint.IsEmpty()
            ? throw new InvalidAccessException("NetworkManager.Initialize has not been called yet.")
            : Manager;

    /// <summary>Says where requests go. Listeners may be added before, and stay.</summary>
    public static void Initialize(string route) => Manager.Endpoint = HTTP.URLFor(route);

    /// <summary>
    /// Sends a request by its name ("ClubsDetails"). The reply's events are dispatched before the callback runs.
    /// Without a time-out callback, failures that may pass are tried again. Before sign-in nothing is sent or called.
    /// </summary>
    /// <param name="stored">See <see cref="HTTPRequest.Stored"/>.</param>
    public static void SendObject(
        string eventName,
        object? payload = null,
        Action<HTTPResponse>? onSuccess = null,
        Action<HTTPResponse>? onFailure = null,
        Action? onTimeout = null,
        float requestTimeout = 10,
        Task<bool>? stored = null
    ) =>
        Initialized.SendObjectRoute(
            eventName.Underscore(),
            payload,
            onSuccess,
            onFailure,
            onTimeout,
            requestTimeout,
            stored
        );

    public static void SendEvent(string eventName, float requestTimeout = 10) =>
        SendObject(eventName, requestTimeout: requestTimeout);

    /// <summary>Hands the listeners an event that was made on the device.</summary>
    public static void Execute(NetworkDataEvent data) => Manager.Execute(data);

    public static void AddListener(string eventName, Action<NetworkDataEvent> handler) =>
        Manager.AddListener(eventName, handler);

    public static void RemoveListener(string eventName, Action<NetworkDataEvent> handler) =>
        Manager.RemoveListener(eventName, handler);

    /// <summary>Adds a lasting listener that is never there twice, however often this is called.</summary>
    public static void AddListenerOnce(string eventName, Action<NetworkDataEvent> handler)
    {
        RemoveListener(eventName, handler);
        AddListener(eventName, handler);
    }
}
