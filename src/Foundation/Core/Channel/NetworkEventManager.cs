/*
 * Posts JSON requests to the server and spreads the events found in each reply to listeners
 * registered by name. Both sending forms meet in Send, which dispatches the reply's events before
 * it calls the caller's callback. ExecuteJSON parses a reply into events and Execute looks up the
 * listeners for each. The handler table is the state shared between registration and dispatch; the
 * endpoint must be set before anything is sent.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;
using System.Threading.Tasks;

namespace Brindlex.Core;

/// <summary>The channel behind <see cref="NetworkManager"/>: sends requests and hands the events of replies to their listeners.</summary>
public sealed partial class NetworkEventManager
{
    /// <summary>
    /// The body of a request. The event name is null when the route in the address already names
    /// the request.
    /// </summary>
    record Upstream(
        [property: JsonPropertyName("payload")] object? Payload,
        [property: JsonPropertyName("event")] string? EventName
    );

    /// <summary>
    /// One item of a reply, which is a JSON array of such objects.
    /// </summary>
    record Downstream(
        [property: JsonPropertyName("event")] string EventName,
        [property: JsonPropertyName("payload")] JsonElement Payload
    );

    /// <summary>
    /// One combined delegate per event name. The value may be null once the last listener has been
    /// removed.
    /// </summary>
    readonly Dictionary<string, Action<NetworkDataEvent>?> handlers = [];

    /// <summary>
    /// NetworkManager takes an empty endpoint to mean that it is not initialized, and refuses to
    /// send.
    /// </summary>
    public string Endpoint { get; set; } = "";

    public void SendObjectRoute(
        string route,
        object? payload,
        Action<HTTPResponse>? onSuccess,
        Action<HTTPResponse>? onFailure,
        Action? onTimeout,
        float timeout,
        Task<bool>? stored = null
    ) => Send($"{Endpoint}/{route}", new Upstream(payload, null), onSuccess, onFailure, onTimeout, timeout, stored);

    /// <summary>The older form, which names the request in its body.</summary>
    public void SendObject(
        string eventName,
        object? payload,
        Action<HTTPResponse>? onSuccess,
        Action<HTTPResponse>? onFailure,
        Action? onTimeout,
        float timeout
    ) => Send(Endpoint, new Upstream(payload, eventName), onSuccess, onFailure, onTimeout, timeout);

    void Send(
        string url,
        Upstream body,
        Action<HTTPResponse>? onSuccess,
        Action<HTTPResponse>? onFailure,
        Action? onTimeout,
        float timeout,
        Task<bool>? stored = null
    )
    {
        var request = HTTP.AuthPOSTJson(url, body, authMandatory: true);
        request.Stored = stored;
        request.Send(
            response =>
            {
                // Listeners run first, so the callback finds what they have updated. ExecuteJSON
                // catches their exceptions, so the callback still runs after one fails.
                ExecuteJSON(response.Body);
                onSuccess.SafeInvoke(response);
            },
            response =>
            {
                // Being offline is no error of the game's, and leaves no reply to read.
                Log.Warning("Failed to send request:" + url);
                // An error reply may carry events too. An empty body is skipped because parsing it
                // would only log an exception.
                if (!string.IsNullOrEmpty(response.Body))
                    ExecuteJSON(response.Body);
                onFailure.SafeInvoke(response);
            },
            onTimeout == null
                ? null
                : () =>
                {
                    Log.Warning("Failed to send request due to timeout");
                    onTimeout();
                },
            timeout
        );
    }

    /// <summary>
    /// Adding to a missing entry starts from null, which is allowed for delegates. The same handler
    /// added twice is called twice.
    /// </summary>
    public void AddListener(string name, Action<NetworkDataEvent> handler) =>
        handlers[name] = handlers.GetValueOrDefault(name) + handler;

    /// <summary>
    /// Takes away one registration at most, and does nothing for a handler that is not there.
    /// </summary>
    public void RemoveListener(string name, Action<NetworkDataEvent> handler) =>
        handlers[name] = handlers.GetValueOrDefault(name) - handler;

    /// <summary>
    /// Delegates are immutable, so a listener that adds or removes others during the call affects
    /// only later events.
    /// </summary>
    public void Execute(NetworkDataEvent data) => handlers.GetValueOrDefault(data.Command).SafeInvoke(data);

    /// <summary>Dispatches a reply's events in order. An error of a listener is reported and ends the dispatch of that reply.</summary>
    public void ExecuteJSON(string rawJson)
    {
        try
        {
            // The whole reply is parsed before the first event goes out, so malformed JSON reaches
            // no listener at all.
            foreach (var data in ReadEvents(rawJson))
                Execute(data);
        }
        catch (Exception error)
        {
            Log.Exception("NetworkCallback", error.Message, error.StackTrace ?? "");
            Log.Error($"Received an exception while attempting to ExecuteJSON: {error.Message}, {error}");
            Log.Error("Stack: " + error.StackTrace);
            Log.Error("The JSON was: " + Secrets().Replace(rawJson, "$1***"));
        }
    }

    /// <summary>
    /// Null items are dropped and the order is kept. For example,
    /// [{"event":"A","payload":{"x":1}},null] gives one event with the command "A".
    /// </summary>
    internal static List<NetworkDataEvent> ReadEvents(string rawJson) =>
        Json.Read<List<Downstream?>>(rawJson)
            .AsNotNull()
            .OfType<Downstream>()
            .Map(item => NetworkDataEvent.FromJsonData(item.EventName, item.Payload));

    /// <summary>
    /// Masks tokens before a reply is logged. The group keeps the key and the opening quote, so
    /// "jwt":"abc" becomes "jwt":"***"; the closing quote is not part of the match.
    /// </summary>
    [GeneratedRegex("""("(?:api_?token|jwt)"\s*:\s*")[^"]*""", RegexOptions.IgnoreCase)]
    private static partial Regex Secrets();
}
