/*
 * Forwards the game's fetches, shows and queries through a table of providers, which Initialize
 * fills, to the loader for the placement's format. The kill switch is tested first, then the
 * provider, then whether the table is filled, so a fetch made before Initialize throws unless the
 * switch turns it away. Listeners go to EventListenerManager and consent to GdprHandler, which
 * work on Sdk directly and need no Initialize. Sdk has to be set before either, since the provider
 * and the first listener each bind to the service of that moment.
 */
namespace Brindlex.Services.Pravo;

public enum AdProvider
{
    Max,
}

/// <summary>The front of the advertising library. While the kill switch is on it starts, fetches and shows nothing.</summary>
public static class Ads
{
    // Empty until the start, since the service may be chosen until then.
    static readonly Dictionary<AdProvider, IProvider> AvailableProviders = [];

    /// <summary>The mediation service; chosen before any listener is added.</summary>
    public static IAdSdk Sdk { get; set; } = new HouseAds();
    /// <summary>
    /// Tested anew by each fetch, show and query, so it can be switched while the library is
    /// running.
    /// </summary>
    public static bool KillSwitchActive { get; private set; }

    public static void SetKillSwitch(bool active) => KillSwitchActive = active;

    /// <summary>The other operations may be used at once, although the service reports its own readiness later.</summary>
    public static void Initialize(AdPlacement[] placements, string userId, bool enableVerboseLogging)
    {
        // Leaves the table empty, so once the switch is off again Initialize has to be called
        // before the next fetch, which would otherwise throw.
        if (KillSwitchActive)
            return;
        // Binds the service of this moment; setting Sdk afterwards does not reach this provider.
        AvailableProviders[AdProvider.Max] = new MaxProvider(Sdk);
        foreach (var provider in AvailableProviders.Values)
            provider.Initialize(placements, userId, enableVerboseLogging);
    }

    public static void GetConsentIfApplicable(
        bool showForPreviouslyNotConsented = false,
        Action<ConsentStatus>? onConsentUpdated = null
    ) => GdprHandler.GetConsentIfApplicable(showForPreviouslyNotConsented, onConsentUpdated);

    public static void AddAdUnitListener(Action<string, AdInfo> listener, EventListenerManager.AdUnitEvent kind) =>
        EventListenerManager.AddAdUnitListener(listener, kind);

    public static void RemoveAdUnitListener(Action<string, AdInfo> listener, EventListenerManager.AdUnitEvent kind) =>
        EventListenerManager.RemoveAdUnitListener(listener, kind);

    public static void AddAdUnitFailureListener(
        Action<string, ErrorInfo, AdInfo> listener,
        EventListenerManager.FailureEvent kind
    ) => EventListenerManager.AddAdUnitFailureListener(listener, kind);

    public static void RemoveAdUnitFailureListener(
        Action<string, ErrorInfo, AdInfo> listener,
        EventListenerManager.FailureEvent kind
    ) => EventListenerManager.RemoveAdUnitFailureListener(listener, kind);

    public static void AddInitializedListener(Action<AdsSdkConfiguration> listener) =>
        EventListenerManager.AddMaxInitializedListener(listener);

    /// <summary>Forgets the service with all its listeners.</summary>
    public static void Shutdown()
    {
        // Detaches from the service that was subscribed to, so the next listener added binds to
        // the new Sdk assigned below. The kill switch keeps its value.
        EventListenerManager.Clear();
        AvailableProviders.Clear();
        Sdk = new HouseAds();
    }

    /// <summary>
    /// The callback gets the unit id and whether the load succeeded. It is not called under the
    /// kill switch or for a placement without a unit.
    /// </summary>
    public static void Fetch(
        AdPlacement placement,
        Action<string, bool>? onLoaded = null,
        AdProvider adProvider = AdProvider.Max
    )
    {
        if (Usable(adProvider))
            Provider(adProvider).FetchAd(placement, onLoaded);
    }

    /// <summary>False, and no callback, when the placement is not ready.</summary>
    public static bool Show(
        AdPlacement placement,
        Action<AdPlacementShowResult>? onAdShown = null,
        Action<ImpressionData>? onImpressionTracked = null,
        bool forceInvokeOnAdShown = true,
        AdProvider adProvider = AdProvider.Max
    ) =>
        IsReady(placement, adProvider)
        && Provider(adProvider).ShowAd(placement, forceInvokeOnAdShown, onAdShown, onImpressionTracked);

    /// <summary>
    /// Asks only whether the placement has a unit id, not whether an advertisement is already
    /// loaded or loading.
    /// </summary>
    public static bool CanBeFetched(AdPlacement placement, AdProvider adProvider = AdProvider.Max) =>
        Usable(adProvider) && Provider(adProvider).CanBeFetched(placement);

    public static bool IsReady(AdPlacement placement, AdProvider adProvider = AdProvider.Max) =>
        Usable(adProvider) && Provider(adProvider).IsAdReady(placement);

    public static void HideBanner(BannerAdPlacement placement, AdProvider adProvider = AdProvider.Max)
    {
        // This lookup allows for an empty table, so hiding a banner before Initialize does nothing
        // instead of throwing.
        if (Usable(adProvider))
            AvailableProviders.GetValueOrDefault(adProvider)?.HideBanner(placement);
    }

    /// <summary>
    /// Needs Initialize to have filled the table, whatever the state of the kill switch.
    /// </summary>
    public static void AddAdPlacement(AdPlacement placement, AdProvider adProvider = AdProvider.Max)
    {
        VerifyAdProvider(adProvider);
        Provider(adProvider).AddAdPlacement(placement);
    }

    /// <summary>
    /// On false the caller does nothing or answers false itself. An unsupported provider throws,
    /// but only while the switch is off.
    /// </summary>
    static bool Usable(AdProvider adProvider)
    {
        if (KillSwitchActive)
            return false;
        VerifyAdProvider(adProvider);
        return true;
    }

    /// <summary>
    /// The index cannot miss once the table is filled, because Max is its only key and the callers
    /// have refused other values.
    /// </summary>
    static IProvider Provider(AdProvider adProvider)
    {
        VerifyInitialization();
        return AvailableProviders[adProvider];
    }

    static void VerifyInitialization()
    {
        if (AvailableProviders.Count == 0)
            throw new InvalidOperationException(
                "Ads need to be initialized prior to fetching / showing ads. Please call Ads.Initialize method."
            );
    }

    static void VerifyAdProvider(AdProvider adProvider)
    {
        if (adProvider != AdProvider.Max)
            throw new ArgumentException("Trying to use an unsupported ad provider.");
    }
}
