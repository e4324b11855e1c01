/*
 * Passes requests on to the one advertising service held for the run, and surrounds showing with
 * callbacks, the crash report's state and, for rewarded ads, muted sound. Initialize has to supply
 * the service first; until then loading returns false and showing ends in the caller's fallback.
 * Callbacks are registered before the service is told to load or show, so that none is missed if
 * it answers at once. Disposing the state runs Cleanup before the SDK shuts down.
 */
using static Brindlex.Services.AdServiceCallbackType;

namespace Brindlex.Services;

/// <summary>The game's way to advertisements: who gets them, loading and showing.</summary>
public static partial class AdManager
{
    sealed class State : IDisposable
    {
        public IAdService? AdService { get; set; }

        public void Dispose()
        {
            Cleanup();
            Pravo.Ads.Shutdown();
        }
    }

    static State Held => Lifetime.Run.Of<State>();

    /// <summary>True as soon as there is a service, which may not be ready yet.</summary>
    public static bool Initialized => Held.AdService != null;
    public static bool InterstitialAdReady => Held.AdService is { InterstitialAdIsReady: true };

    public static void Initialize(IAdService service) => Held.AdService = service;

    public static bool RewardedAdReady() => Held.AdService is { RewardedAdIsReady: true };

    /// <summary>At every change of scene, so that no callback outlives its scene and the sound is not left muted.</summary>
    public static void Cleanup()
    {
        Held.AdService?.UnregisterAllCallbacks();
        AudioWrapper.RestoreAudio();
    }

    public static bool LoadInterstitialAd(Action? onLoaded = null)
    {
        Held.AdService?.RegisterCallback(OnInterstitialLoaded, onLoaded);
        return Held.AdService?.LoadInterstitialAd() ?? false;
    }

    public static bool LoadRewardedAd(Action? onLoad = null)
    {
        Held.AdService?.RegisterCallback(OnRewardedVideoLoaded, onLoad);
        return Held.AdService?.LoadRewardedAd() ?? false;
    }

    /// <summary>One that fails to display calls nobody: the caller needs a time-out of its own.</summary>
    public static void ShowInterstitialAd(Action? onAdOpening, Action? whenDone)
    {
        if (Held.AdService is { InterstitialAdIsReady: true } service)
        {
            CrashManager.RecordInBetweenAdStateIfInGame(true);
            service.RegisterCallback(OnInterstitialShown, onAdOpening);
            service.RegisterCallback(
                OnInterstitialDismissed,
                () =>
                {
                    CrashManager.RecordInBetweenAdStateIfInGame(false);
                    whenDone?.Invoke();
                }
            );
            if (service.ShowInterstitialAd())
                return;
        }
        // Reached when no interstitial is ready or the service declines to show it, so that the
        // caller's flow continues at once.
        whenDone?.Invoke();
    }

    public static void ShowRewardedAd(
        User user,
        RewardedAd.AdPlacement rewardedAdPlacement,
        Action? whenRewarded,
        Action? whenClosed,
        Action? ifUnableToShow
    )
    {
        // A caller is expected to have asked ShouldShowRewardedAd beforehand, so a refusal here is
        // logged as an exception before ifUnableToShow runs.
        if (!RewardedAdsHelper.ShouldShowRewardedAd(user, rewardedAdPlacement))
        {
            Log.Exception(
                nameof(AdManager),
                "Failed to show rewarded ad: this user is either not in the correct AB Test group "
                    + "or they have already seen the maximum allowed ads for the time being."
            );
        }
        else if (Held.AdService is { RewardedAdIsReady: true } service)
        {
            CrashManager.RecordInBetweenAdStateIfInGame(true);
            // Drops the callbacks of earlier requests, including load callbacks still waiting, so
            // that only this caller's are called.
            service.UnregisterAllCallbacks();
            // The reward does not end the advertisement: sound and crash state are put back only
            // by the closed or failed callback.
            service.RegisterCallback(OnRewardedVideoRewarded, whenRewarded);
            service.RegisterCallback(OnRewardedVideoClosed, () => EndRewardedAd(whenClosed));
            service.RegisterCallback(OnRewardedVideoFailedToPlay, () => EndRewardedAd(ifUnableToShow));
            if (service.ShowRewardedAd())
            {
                // Muted only once the service has accepted; after a refusal there is just the
                // crash state to take back.
                AudioWrapper.MuteEverything();
                return;
            }
            CrashManager.RecordInBetweenAdStateIfInGame(false);
        }
        // Shared by all three refusals: the player may not see one, none is ready, or the service
        // declined.
        ifUnableToShow?.Invoke();
    }

    static void EndRewardedAd(Action? then)
    {
        // State and sound are restored before the caller continues, so whatever it starts next can
        // be heard.
        CrashManager.RecordInBetweenAdStateIfInGame(false);
        AudioWrapper.RestoreAudio();
        then?.Invoke();
    }
}
