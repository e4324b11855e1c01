namespace Brindlex.Services.Pravo;

sealed class MaxRewardedAds(IAdSdk sdk, CallbackManager callbackManager) : MaxAds(sdk, AdType.Rewarded, callbackManager)
{
    // A reward comes before its close and has used the callback up by then.
    protected override AdResult ResultOfClosing => AdResult.Skipped;
}
