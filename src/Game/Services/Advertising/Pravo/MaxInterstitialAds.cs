/*
 * Makes MaxAds report a closed interstitial as finished, whenever it was closed.
 */
namespace Brindlex.Services.Pravo;

sealed class MaxInterstitialAds(IAdSdk sdk, CallbackManager callbackManager)
    : MaxAds(sdk, AdType.Interstitial, callbackManager)
{
    protected override AdResult ResultOfClosing => AdResult.Finished;
}
