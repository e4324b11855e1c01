/*
 * Sends web requests and tells hooks and callbacks how they went. Send builds a VornRequest, runs
 * the BeforeRequest hooks and gives the Transfer routine to VornSubroutineController, which must
 * exist by then and be updated, for it advances the routine. Once the transfer ends, Transfer
 * calls the configured Success, the BeforeResponse hooks, the request's own callback and the
 * AfterResponse hooks, in that order.
 */
using System.Collections;

namespace Brindlex.Core;

/// <summary>The older web client. One send is one transfer: no retry, no queue, no time-out. It keeps the server's cookie.</summary>
public sealed class VornWebController : VornController
{
    public enum MockResult
    {
        SUCCESS,
        FAILURE,
    }

    static VornWebController? self;

    readonly Func<bool>? isOnline;
    string? cookie;

    public event Action<VornRequest>? BeforeRequest,
        BeforeResponse,
        AfterResponse;

    public VornWebConfig? Config { get; }

    /// <summary>For tests: while there is one, the next request has this outcome and is not sent.</summary>
    public static Queue<MockResult> NextResults => Lifetime.Run.Of<Queue<MockResult>>();

    public VornWebController(VornWebConfig? config, Func<bool>? isOnline = null)
    {
        Config = config;
        this.isOnline = isOnline;
        self = this;
    }

    /// <summary>The one that was made last.</summary>
    public static VornWebController? Get()
    {
        if (self == null)
            Log.Error("Error VornRequester not instantiated");
        return self;
    }

    public void AddBeforeRequestHandler(Action<VornRequest> handler) => BeforeRequest += handler;

    public void AddBeforeResponseHandler(Action<VornRequest> handler) => BeforeResponse += handler;

    public void AddAfterResponseHandler(Action<VornRequest> handler) => AfterResponse += handler;

    /// <param name="parseJson">Makes no difference: a reply is parsed by whoever reads it.</param>
    public void Send(
        string? path,
        VornRequestType requestType,
        Dictionary<string, object?>? parameters,
        Action<bool, VornRequest?>? onComplete,
        Dictionary<string, string>? headers = null,
        bool parseJson = false
    )
    {
        if (string.IsNullOrEmpty(path))
        {
            Log.Warning("VornWeb: Null or empty URL provided.");
            // No request has been built yet, so the callback must be ready for null.
            onComplete?.Invoke(false, null);
            return;
        }
        // The cookie is written into the caller's own dictionary if there is one, and replaces a
        // COOKIE entry already in it.
        if (cookie != null)
            (headers ??= [])["COOKIE"] = cookie;
        // Without a configuration, path has to be the whole address: it takes the place of the
        // host, and the path stays empty.
        var request = new VornRequest(
            Config?.Host ?? path,
            Config == null ? "" : path,
            requestType,
            parameters,
            Config?.KeyPoint,
            Config?.UserIdentifier,
            DateTime.UtcNow,
            headers,
            onComplete
        );

        Tell(BeforeRequest, request);
        // Without a check the network counts as there. When offline, the callback runs before Send
        // returns, and no response hooks are called.
        if (isOnline?.Invoke() != false)
            VornSubroutineController.StartRoutine(Transfer(request));
        else
        {
            request.Error = "Network not available";
            request.RequestComplete(false);
        }
    }

    IEnumerator Transfer(VornRequest request)
    {
        // The result is taken at the routine's first step, not in Send. The runner steps its
        // newest routine first, so of two requests sent before the same update, the later one
        // takes the first result.
        var isCanned = NextResults.TryDequeue(out var canned);
        var transfer = request.Handler = isCanned ? null : new VornWWW(request.Url, request.PostData, request.Headers);
        while (transfer is { IsDone: false } && string.IsNullOrEmpty(request.Error))
            yield return null;

        var success = transfer == null ? canned == MockResult.SUCCESS : transfer.Error == null;
        if (success)
            Config?.Success.SafeInvoke(request);
        // These hooks come before the callback, so they can still replace the text it will read
        // through OverrideResponse. A canned request has no Handler, and so no text unless one is
        // supplied that way.
        Tell(BeforeResponse, request);
        // Only the name and value are kept: "sid=5; Path=/" leaves "sid=5". This precedes the
        // callback, so that a request sent from there already carries the new cookie.
        if (success && request.ResponseHeaders?.GetValueOrDefault("SET-COOKIE") is { } set)
            cookie = set.Split(';')[0];
        request.RequestComplete(success);
        Tell(AfterResponse, request);
    }

    /// <summary>
    /// An exception that arrives here is logged and goes no further, so a failing hook does not
    /// keep the request from being sent or completed.
    /// </summary>
    static void Tell(Action<VornRequest>? hooks, VornRequest request)
    {
        try
        {
            hooks.SafeInvoke(request);
        }
        catch (Exception error)
        {
            Log.Warning(error.ToString());
        }
    }
}
