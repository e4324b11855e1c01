/*
 * Separates Ads from the service behind it: Ads calls Initialize first and then passes on the
 * requests that its own checks let through.
 */
namespace Brindlex.Services.Pravo;

/// <summary>One mediation service, as the library's front speaks to it.</summary>
interface IProvider
{
    string GetName();
    string GetVersionNumber();
    void Initialize(AdPlacement[] placements, string userId, bool enableVerboseLogging);
    bool IsAdReady(AdPlacement placement);
    void FetchAd(AdPlacement placement, Action<string, bool>? onLoaded);
    /// <summary>
    /// The returned value tells only whether a show was started; its outcome comes later through
    /// onAdShown.
    /// </summary>
    bool ShowAd(
        AdPlacement placement,
        bool forceInvokeOnAdShown,
        Action<AdPlacementShowResult>? onAdShown,
        Action<ImpressionData>? onImpressionTracked
    );
    bool CanBeFetched(AdPlacement placement);
    void HideBanner(BannerAdPlacement placement);
    void BlockLegitimateInterest(bool blocked);
    void AddAdPlacement(AdPlacement placement);
}
