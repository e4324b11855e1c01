namespace Brindlex.Services;

public enum AdServiceCallbackType
{
    OnInterstitialLoaded,
    OnInterstitialFailed,
    OnInterstitialShown,
    OnInterstitialClicked,
    OnInterstitialDismissed,
    OnInterstitialExpired,
    OnRewardedVideoLoaded,
    OnRewardedVideoFailed,
    OnRewardedVideoExpired,
    OnRewardedVideoShown,
    OnRewardedVideoClicked,
    OnRewardedVideoFailedToPlay,
    OnRewardedVideoClosed,
    OnRewardedVideoLeavingApplication,
    OnRewardedVideoRewarded,
}

public interface IAdService
{
    bool InterstitialAdIsReady { get; }
    bool RewardedAdIsReady { get; }

    /// <summary>Good for one event.</summary>
    void RegisterCallback(AdServiceCallbackType type, Action? callback);
    void UnregisterCallback(AdServiceCallbackType type, Action? callback);
    void UnregisterAllCallbacks();

    /// <summary>The loads tell whether one was started at once, the shows whether one is being shown.</summary>
    bool LoadInterstitialAd();
    bool LoadRewardedAd();
    bool ShowInterstitialAd();
    bool ShowRewardedAd();
}
