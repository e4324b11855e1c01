/*
 * Turns the advertising library's events into one-shot callbacks for the game and spaces out its
 * load requests. Initialize builds the service and runs Setup, which registers the listeners
 * before starting the library. When the library reports ready, each placement gets its
 * ActionBackoff, and from then on LoadAd can start fetches. Events pass through Handle, which
 * first does the service's own step, such as loading the next advertisement, and then calls the
 * waiting callbacks. Those lists are emptied as they are called, so a caller registers again for
 * each advertisement it wants to hear about.
 */
using Brindlex.Services.Pravo;
using static Brindlex.Services.AdServiceCallbackType;
using static Brindlex.Services.Pravo.EventListenerManager;

namespace Brindlex.Services;

/// <summary>The game's two placements over the advertising library. Until the library is ready, loads are refused.</summary>
public sealed class PravoInterface : IAdService
{
    /// <summary>Start-up waits for the library, but not for longer than this.</summary>
    const float SetupTimeout = 10;

    sealed class AdPlacementWithBackoff(string name, AdType type)
    {
        public AdPlacement PravoPlacement { get; } =
            new(name, type, new AdUnitId(UnitId("android", name), UnitId("ios", name)));
        /// <summary>
        /// Null until OnInitializationComplete sets it, and LoadAd returns false while it is null.
        /// </summary>
        public ActionBackoff? ActionBackoff { get; set; }
    }

    /// <summary>
    /// The name becomes part of the setting keys that UnitId reads, so renaming a placement here
    /// changes where its unit ids are looked up.
    /// </summary>
    readonly AdPlacementWithBackoff interstitial = new("interstitial", AdType.Interstitial);
    readonly AdPlacementWithBackoff rewarded = new("rewarded", AdType.Rewarded);
    readonly Dictionary<AdServiceCallbackType, List<Action?>> callbacks = [];
    /// <summary>
    /// Passed by ref to InvokeOnce, because both the library's ready event and the timeout try to
    /// report the end of setup.
    /// </summary>
    Action? onSetupCompleteCallback;

    public bool InterstitialAdIsReady => Ads.IsReady(interstitial.PravoPlacement);
    public bool RewardedAdIsReady => Ads.IsReady(rewarded.PravoPlacement);

    public static PravoInterface Initialize(Action? onComplete)
    {
        var service = new PravoInterface { onSetupCompleteCallback = onComplete };
        service.Setup();
        return service;
    }

    public void RegisterCallback(AdServiceCallbackType type, Action? callback) =>
        callbacks.CreateOrAddToList(type, callback);

    /// <summary>
    /// Delegates are equal when they have the same target and method, so a caller must pass the
    /// same method or the stored delegate. A type without a list is left alone.
    /// </summary>
    public void UnregisterCallback(AdServiceCallbackType type, Action? callback) =>
        callbacks.GetValueOrDefault(type)?.RemoveAll(held => held == callback);

    public void UnregisterAllCallbacks() => callbacks.Clear();

    public bool LoadInterstitialAd() => LoadAd(interstitial);

    public bool LoadRewardedAd() => LoadAd(rewarded);

    public bool ShowInterstitialAd() => Ads.Show(interstitial.PravoPlacement);

    public bool ShowRewardedAd() => Ads.Show(rewarded.PravoPlacement);

    void Setup()
    {
        // A successful load resets the backoff.
        On(AdUnitEvent.InterstitialOnAdLoadedEvent, OnInterstitialLoaded, () => interstitial.ActionBackoff?.Reset());
        // The next advertisement is requested as soon as this one is on screen, so that it has
        // time to load.
        On(AdUnitEvent.InterstitialOnAdDisplayedEvent, OnInterstitialShown, () => LoadInterstitialAd());
        On(AdUnitEvent.InterstitialOnAdClickedEvent, OnInterstitialClicked);
        On(AdUnitEvent.InterstitialOnAdHiddenEvent, OnInterstitialDismissed);
        On(FailureEvent.InterstitialOnAdDisplayFailedEvent, OnInterstitialFailed, () => ShowInterstitialAd());
        On(FailureEvent.InterstitialOnAdLoadFailedEvent, OnInterstitialFailed, () => LoadInterstitialAd());
        On(AdUnitEvent.RewardedOnAdLoadedEvent, OnRewardedVideoLoaded, () => rewarded.ActionBackoff?.Reset());
        On(AdUnitEvent.RewardedOnAdDisplayedEvent, OnRewardedVideoShown, () => LoadRewardedAd());
        On(AdUnitEvent.RewardedOnAdClickedEvent, OnRewardedVideoClicked);
        On(AdUnitEvent.RewardedOnAdHiddenEvent, OnRewardedVideoClosed);
        On(AdUnitEvent.RewardedOnAdReceivedRewardEvent, OnRewardedVideoRewarded);
        On(FailureEvent.RewardedOnAdLoadFailedEvent, OnRewardedVideoFailed, () => LoadRewardedAd());
        Ads.AddAdUnitFailureListener(
            (_, _, _) =>
            {
                // When another one takes its place, the caller hears how that one ends.
                if (!ShowRewardedAd())
                    CallAndResetCallbacks(OnRewardedVideoFailedToPlay);
            },
            FailureEvent.RewardedOnAdDisplayFailedEvent
        );
        Ads.AddInitializedListener(OnInitializationComplete);

        Ads.Initialize(
            [interstitial.PravoPlacement, rewarded.PravoPlacement],
            $"{Vesker.User.Id}",
            enableVerboseLogging: true
        );
        // If the library has not reported by then, start-up goes on without it. The placements
        // still get their backoffs should the library become ready later.
        World.Schedule(SetupTimeout, ReportSetupComplete);
    }

    void On(AdUnitEvent kind, AdServiceCallbackType type, Action? firstStep = null) =>
        Ads.AddAdUnitListener((_, _) => Handle(type, firstStep), kind);

    void On(FailureEvent kind, AdServiceCallbackType type, Action firstStep) =>
        Ads.AddAdUnitFailureListener((_, _, _) => Handle(type, firstStep), kind);

    /// <summary>
    /// The service's own step comes first, so callbacks already find a reset backoff or a newly
    /// requested load.
    /// </summary>
    void Handle(AdServiceCallbackType type, Action? firstStep)
    {
        firstStep?.Invoke();
        CallAndResetCallbacks(type);
    }

    void OnInitializationComplete(AdsSdkConfiguration configuration)
    {
        interstitial.ActionBackoff = new ActionBackoff(() => Ads.Fetch(interstitial.PravoPlacement));
        rewarded.ActionBackoff = new ActionBackoff(() => Ads.Fetch(rewarded.PravoPlacement));
        ReportSetupComplete();
    }

    void ReportSetupComplete() => ActionExtensions.InvokeOnce(ref onSetupCompleteCallback);

    /// <summary>
    /// True means a fetch was attempted at once. False covers an advertisement that is already
    /// loaded, a placement that can't be fetched, a library that isn't ready, and an attempt put
    /// off until later.
    /// </summary>
    static bool LoadAd(AdPlacementWithBackoff holder)
    {
        if (
            !Ads.CanBeFetched(holder.PravoPlacement)
            || Ads.IsReady(holder.PravoPlacement)
            || holder.ActionBackoff is not { } backoff
        )
            return false;
        if (backoff.Attempt())
            return true;

        // The cast drops the fraction and the 1 makes up for it, so the retry doesn't come too
        // early: 4.3 seconds left gives 5. With the default cap of 60, a wait of 90 seconds is cut
        // to 60.
        var seconds = (long)(backoff.NextAttemptTime - SystemTime.Now).TotalSeconds + 1;
        World.Schedule(
            Math.Min(seconds, AdManager.Setting("max_ad_load_timeout_seconds", 60)),
            () => backoff.Attempt()
        );
        return false;
    }

    /// <summary>The list is taken out first: a callback may fail, or register its successor.</summary>
    void CallAndResetCallbacks(AdServiceCallbackType type)
    {
        if (!callbacks.Remove(type, out var waiting))
            return;
        foreach (var callback in waiting)
        {
            try
            {
                callback?.Invoke();
            }
            catch (Exception error)
            {
                Log.Exception(nameof(PravoInterface), error.Message, error.StackTrace ?? "");
            }
        }
    }

    /// <summary>
    /// For "android" and "interstitial" the key is "android_interstitial_ad_unit_id". A missing
    /// setting gives null instead of an id.
    /// </summary>
    static string? UnitId(string platform, string name) =>
        $"{platform}_{name}_ad_unit_id" is var key && SettingStore.Exists(key) ? SettingStore.GetString(key) : null;
}
