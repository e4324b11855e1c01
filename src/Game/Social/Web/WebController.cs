/*
 * Sends requests by two routes and reports each outcome through a callback. PostPlatform uses the
 * HTTP helper and folds success, failure and timeout into a flag and a text. PostPlatformDirect
 * uses a client that Initialize must have created, and adds the stored token. The token belongs to
 * the player's lifetime state, whereas the client is static and stays until Initialize replaces
 * it.
 */
namespace Brindlex.Social;

/// <summary>The way to the platform's services: through the game server with the player's token, or directly to their own host.</summary>
public static class WebController
{
    const float Timeout = 10;

    sealed class State
    {
        public string? AccessToken { get; set; }
    }

    static VornWebController? direct;

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>Goes with direct requests that bring no authorisation of their own.</summary>
    public static string? AccessToken
    {
        get => Held.AccessToken;
        set => Held.AccessToken = value;
    }

    /// <summary>
    /// Each call draws a new Guid, so the user identifier does not persist from one client to the
    /// next.
    /// </summary>
    public static void Initialize(string directPlatformEndPoint)
    {
        direct = new VornWebController(
            new VornWebConfig(directPlatformEndPoint, "", UserIdentifier: Guid.NewGuid().ToString())
        );
    }

    /// <param name="onComplete">Gets whether it succeeded, and the reply's body or "Timeout".</param>
    public static void PostPlatform(
        string route,
        object? payload,
        Action<bool, string> onComplete,
        bool authMandatory
    ) =>
        HTTP.AuthPOSTJson(HTTP.URLFor(route), payload, authMandatory)
            .Send(
                response => onComplete(true, response.Body),
                response => onComplete(false, response.Body),
                () => onComplete(false, "Timeout"),
                Timeout
            );

    /// <summary>
    /// Only the route, parameters and callback are taken from the request; its SendType and Headers
    /// play no part here.
    /// </summary>
    public static void PostPlatform(WebRequest request, bool authMandatory) =>
        PostPlatform(
            request.EndpointUrl,
            request.Parameters,
            (success, text) => request.OnComplete?.Invoke(new WebResponse(success, text), request),
            authMandatory
        );

    public static void PostPlatformDirect(WebRequest request)
    {
        if (direct == null)
            throw new InvalidAccessException("WebController.Initialize has not been called yet.");
        // TryAdd leaves an Authorization header set by the caller in place.
        if (AccessToken != null)
            request.Headers.TryAdd("Authorization", "Bearer " + AccessToken);
        // The client gets its headers as strings; a null value becomes an empty one.
        var headers = request.Headers.ToDictionary(header => header.Key, header => $"{header.Value}");
        direct.Send(
            request.EndpointUrl,
            request.SendType,
            request.Parameters,
            (success, sent) =>
            {
                if (request.OnComplete == null)
                    return;
                // Failures while offline are not logged, only passed to the caller.
                if (!success && Vesker.IsOnline)
                    BrindlexLogger.FailedNetworkRequest(request, sent?.ResponseHeaders?.GetValueOrDefault("status"));
                // The null check comes first, because both other branches read from the returned
                // object.
                var text =
                    sent == null ? "Null request object returned"
                    : success ? sent.Text
                    : sent.Error;
                request.OnComplete(new WebResponse(success, text), request);
            },
            headers
        );
    }
}
