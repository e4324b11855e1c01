namespace Brindlex.Services.Pravo;

/// <summary>The loader of one format. A placement without a unit is never ready, and fetching it does nothing.</summary>
interface IMaxAds
{
    void AddAdPlacement(AdPlacement placement);
    bool IsAdReady(AdPlacement placement);
    void FetchAd(AdPlacement placement, Action<string, bool>? onLoaded);
    bool ShowAd(AdPlacement placement);
}
