/*
 * Adds a screen position and a width of its own to a placement, and asks the current Ads.Sdk for
 * the matching height.
 */
namespace Brindlex.Services.Pravo;

public enum BannerAdPosition
{
    TopLeft,
    TopCenter,
    TopRight,
    Centered,
    BottomLeft,
    BottomCenter,
    BottomRight,
}

public sealed class BannerAdPlacement(string name, AdUnitId unit, BannerAdPosition position, float ownWidth = -1)
    : AdPlacement(name, AdType.Banner, unit)
{
    public BannerAdPosition AdPosition => position;

    /// <summary>
    /// A width within 0.1 of -1 counts as not given: -1 yields ownWidth, while 320 is used as it
    /// is.
    /// </summary>
    public float GetBannerHeight(float width = -1) =>
        Ads.Sdk.GetAdaptiveBannerHeight(Math.Abs(width + 1) < 0.1f ? ownWidth : width);
}
