/*
 * Builds a rewarded and an interstitial loader over one service and one shared CallbackManager.
 * Initialize comes first: it registers the placements and then starts the service. ShowAd records
 * its callbacks in the manager before the loader shows, and the loader's event handling settles
 * them later.
 */
namespace Brindlex.Services.Pravo;

/// <summary>Starts the mediation service and sends each call to the loader of its placement's format.</summary>
sealed class MaxProvider : IProvider
{
    readonly IAdSdk sdk;
    readonly CallbackManager callbackManager = new();
    readonly IMaxAds rewardedAds,
        interstitialAds;

    public MaxProvider(IAdSdk sdk)
    {
        this.sdk = sdk;
        rewardedAds = new MaxRewardedAds(sdk, callbackManager);
        interstitialAds = new MaxInterstitialAds(sdk, callbackManager);
    }

    public string GetName() => "Max";

    public string GetVersionNumber() => sdk.Version;

    public void Initialize(AdPlacement[] placements, string userId, bool enableVerboseLogging)
    {
        // Units are registered before the service starts because events of unknown units are
        // dropped. Banners get no record, but their ids still go to the service in the list below.
        foreach (var placement in placements)
            if (placement.AdType != AdType.Banner)
                GetAdsInterface(placement).AddAdPlacement(placement);
        // Asking waits for this event because the consent state is unknown until the service is
        // initialised.
        sdk.Initialized += _ => GdprHandler.GetConsentIfApplicable();
        var unitIds = placements.Select(placement => placement.GetAdUnitId()).ToList();
        sdk.Initialize(PravoBuildSettings.Instance.SdkKey, unitIds, userId, enableVerboseLogging);
    }

    public void HideBanner(BannerAdPlacement placement)
    {
        if (placement.GetAdUnitId() is { } unit)
            sdk.HideBanner(unit);
    }

    // This service has no such switch.
    public void BlockLegitimateInterest(bool blocked) { }

    /// <summary>
    /// Needs no choice of loader, since both share this manager. The service is not told of the
    /// unit here.
    /// </summary>
    public void AddAdPlacement(AdPlacement placement) => callbackManager.AddAdPlacement(placement);

    public bool CanBeFetched(AdPlacement placement) => placement.GetAdUnitId() != null;

    public bool IsAdReady(AdPlacement placement) => GetAdsInterface(placement).IsAdReady(placement);

    public void FetchAd(AdPlacement placement, Action<string, bool>? onLoaded) =>
        GetAdsInterface(placement).FetchAd(placement, onLoaded);

    public bool ShowAd(
        AdPlacement placement,
        bool forceInvokeOnAdShown,
        Action<AdPlacementShowResult>? onAdShown,
        Action<ImpressionData>? onImpressionTracked
    )
    {
        if (placement.GetAdUnitId() is not { } unit)
            return false;
        // Clearing comes first, or the new callback would be the one failed or dropped. Both
        // callbacks are added before the show because the Displayed event ends the loaded state,
        // without which they are refused.
        callbackManager.ClearUnusedCallbacks(unit, forceInvokeOnAdShown);
        callbackManager.AddShowAdCallback(unit, onAdShown);
        callbackManager.AddImpressionTrackedCallback(unit, onImpressionTracked);
        return GetAdsInterface(placement).ShowAd(placement);
    }

    IMaxAds GetAdsInterface(AdPlacement placement) =>
        placement.AdType == AdType.Interstitial ? interstitialAds : rewardedAds;
}
