using System.Collections;

namespace Brindlex.Services;

/// <summary>Hands the device's token, which may come on any thread, to its handler on the main one.</summary>
sealed class TokenFetchCallbackExecutor(IPushConfig config)
{
    volatile string? fetchedToken;
    Action<string>? onTokenFetched;

    public string? FetchedToken
    {
        get => fetchedToken;
        set => fetchedToken = value;
    }

    /// <summary>The handler takes the place of one that still waits.</summary>
    public void Initialize(Action<string> callback)
    {
        var waiting = onTokenFetched != null;
        onTokenFetched = callback;
        if (!waiting)
            config.StartRoutine(HandOverToken());
    }

    IEnumerator HandOverToken()
    {
        do yield return null;
        while (FetchedToken == null);
        var handler = onTokenFetched;
        onTokenFetched = null;
        handler?.Invoke(FetchedToken);
    }
}
