/*
 * Lists the positions that ToAdProviderPosition finds by spelling, so names must match
 * BannerAdPosition.
 */
namespace Brindlex.Services.Pravo;

public enum SdkBannerPosition
{
    TopLeft,
    TopCenter,
    TopRight,
    Centered,
    CenterLeft,
    CenterRight,
    BottomLeft,
    BottomCenter,
    BottomRight,
}
