using System.Collections;
using System.Threading.Tasks;

namespace Brindlex.Core;

/// <summary>
/// A request to the game server. With a time-out it is tried once; without one, failures that may pass are tried again.
/// </summary>
public sealed class HTTPRequest(string method, string url, byte[]? postData = null)
{
    const int MaxRetries = 3;
    const float SecondsBetweenRetries = 3;

    WebTransfer? www;
    Action<HTTPResponse>? onSuccess,
        onFailure;
    Action? onTimeout;
    bool cancelled;

    public string Method => method;
    public string URL => url;
    public byte[]? PostData => postData;
    public Dictionary<string, string> Headers { get; } = new(HTTP.DefaultHeaders);
    public bool InFlight { get; private set; }

    /// <summary>A try that has no answer after this long has failed; 0 stands for the usual time.</summary>
    public double SecondsForEachTry { get; set; }

    /// <summary>The request leaves when this gives true, and fails unsent when it gives false.</summary>
    public Task<bool>? Stored { get; set; }

    public bool HasTimeOutHandler() => onTimeout != null;

    public HTTPRequest EnableAuth()
    {
        Headers["Authorization"] = "Token " + Settings.AuthToken;
        return this;
    }

    /// <summary>
    /// Exactly one callback follows, on the main thread; none at all when the request needs a token and there is none.
    /// </summary>
    /// <param name="requestTimeout">Seconds of game time; only used with a time-out callback.</param>
    public void Send(
        Action<HTTPResponse>? success,
        Action<HTTPResponse>? failure,
        Action? timeout = null,
        float requestTimeout = 0
    )
    {
        onSuccess = success;
        onFailure = failure;
        onTimeout = timeout;
        cancelled = false;
        if (Headers.ContainsKey("Authorization") && !Settings.HasToken)
        {
            Log.Info($"Skipping HTTPRequest with URL: {URL} since it is missing its auth token.");
            return;
        }
        Headers["X-HTTP-Method-Override"] = Method;
        // The same for every try: the server answers a repeated one again instead of applying it twice.
        Headers["X-Vorn-Request-Id"] = Guid.NewGuid().ToString();
        InFlight = true;
        www = Start();
        World.Run(timeout == null ? Retrying() : Timed(requestTimeout));
    }

    /// <summary>It ends as a failure, and is not tried again.</summary>
    public void Cancel()
    {
        cancelled = true;
        www?.Dispose();
    }

    /// <summary>Steps that end once the request is no longer under way.</summary>
    public IEnumerator Wait()
    {
        while (InFlight)
            yield return Engine.Wait.Seconds(1);
    }

    WebTransfer Start() =>
        new(
            PostData == null ? HttpMethod.Get : HttpMethod.Post,
            URL,
            PostData,
            Headers,
            SecondsForEachTry,
            stored: Stored
        );

    IEnumerator Retrying()
    {
        for (var attempt = 1; ; attempt++)
        {
            yield return www!.Finished;
            if (attempt == MaxRetries || !new HTTPResponse(this, www).TransientFailure)
                break;
            yield return Engine.Wait.Seconds(SecondsBetweenRetries);
            if (cancelled)
                break;
            www = Start();
        }
        Finish();
    }

    IEnumerator Timed(float timeout)
    {
        // However quick the answer, no callback comes inside the call that sends.
        yield return null;
        for (float timer = World.Delta; !www!.IsDone; timer += World.Delta)
        {
            if (timer >= timeout)
            {
                www.Dispose();
                InFlight = false;
                onTimeout!();
                yield break;
            }
            yield return null;
        }
        Finish();
    }

    void Finish()
    {
        var response = new HTTPResponse(this, www!);
        InFlight = false;
        (response.RequestFailed ? onFailure : onSuccess).SafeInvoke(response);
    }
}
