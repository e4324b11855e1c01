/*
 * Turns the service's events for one format into reloads and into answers from the
 * CallbackManager. FetchAd and ShowAd only start something; the outcome returns as an AdEvent,
 * which is filtered by format, posted to the main thread and worked off in Handle. The derived
 * classes supply the format and the result that closing an advertisement stands for.
 */
namespace Brindlex.Services.Pravo;

/// <summary>
/// Keeps the advertisements of one format loaded: the next as soon as one is closed, and after a failure with a growing wait.
/// </summary>
abstract class MaxAds : IMaxAds
{
    const int LongestWaitExponent = 6;

    readonly IAdSdk sdk;
    readonly AdType format;
    readonly CallbackManager callbackManager;
    /// <summary>
    /// Failures in a row, counted over all units of the format, so a load of one unit also shortens
    /// the next wait of the others.
    /// </summary>
    int retryCount;

    protected MaxAds(IAdSdk sdk, AdType format, CallbackManager callbackManager)
    {
        this.sdk = sdk;
        this.format = format;
        this.callbackManager = callbackManager;
        sdk.AdEvent += happened =>
        {
            if (happened.Format == format)
                World.Post(() => Handle(happened));
        };
    }

    protected abstract AdResult ResultOfClosing { get; }

    public void AddAdPlacement(AdPlacement placement) => callbackManager.AddAdPlacement(placement);

    public bool IsAdReady(AdPlacement placement) => placement.GetAdUnitId() is { } unit && sdk.IsReady(format, unit);

    public void FetchAd(AdPlacement placement, Action<string, bool>? onLoaded)
    {
        if (placement.GetAdUnitId() is not { } unit)
            return;
        // Registered before the load, so that an answer which comes at once finds it.
        callbackManager.AddFetchAdCallback(unit, onLoaded);
        sdk.Load(format, unit);
    }

    public bool ShowAd(AdPlacement placement)
    {
        if (placement.GetAdUnitId() is not { } unit || !sdk.IsReady(format, unit))
            return false;
        sdk.Show(format, unit);
        return true;
    }

    void Handle(SdkAdEvent happened)
    {
        var unit = happened.UnitId;
        switch (happened.Kind)
        {
            case SdkEventKind.Loaded:
                retryCount = 0;
                callbackManager.OnAdLoaded(unit);
                break;
            case SdkEventKind.LoadFailed:
                // The retry is scheduled whether or not a fetch is waiting. Waiting fetches are
                // told false at this first failure and do not hear of the retry's result.
                HandleRetry(unit);
                callbackManager.OnAdFailedToLoad(format, unit, happened.Error?.Message ?? "");
                break;
            case SdkEventKind.Displayed:
                callbackManager.OnAdShown(unit);
                break;
            case SdkEventKind.DisplayFailed:
                HandleRetry(unit);
                callbackManager.OnAdFailedToPlay(format, unit, happened.Error?.Message ?? "");
                break;
            case SdkEventKind.Clicked:
                Log.Debug($"{format} video was clicked. Ad Info: {happened.Ad}");
                break;
            case SdkEventKind.Hidden or SdkEventKind.ReceivedReward:
                // A rewarded video can bring both events and so ask for the next load twice, which
                // Load must bear. Whichever comes first uses up the show callback.
                sdk.Load(format, unit);
                callbackManager.InvokeOnShowCallback(
                    unit,
                    happened.Kind == SdkEventKind.Hidden ? ResultOfClosing : AdResult.Finished
                );
                break;
            case SdkEventKind.RevenuePaid:
                callbackManager.OnAdRevenuePaidEvent(unit, happened.Ad);
                break;
        }
    }

    void HandleRetry(string unit)
    {
        // The wait doubles: failures 1, 2 and 3 give 2, 4 and 8 seconds, and from the sixth on it
        // stays at 1 << 6 = 64.
        var seconds = 1 << Math.Min(LongestWaitExponent, ++retryCount);
        Log.Debug(
            $"Pravo: Waiting {seconds} seconds before attempting to fetch a failed {format.ToString().ToLowerInvariant()} ad again"
        );
        World.Schedule(seconds, () => sdk.Load(format, unit));
    }
}
