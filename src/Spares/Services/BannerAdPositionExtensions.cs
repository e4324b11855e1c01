/*
 * Matches positions by name, not by number. An undefined value becomes BottomCenter; a defined
 * name that SdkBannerPosition lacks would throw.
 */
namespace Brindlex.Services.Pravo;

public static class BannerAdPositionExtensions
{
    public static SdkBannerPosition ToAdProviderPosition(this BannerAdPosition position) =>
        Enum.IsDefined(position) ? Enum.Parse<SdkBannerPosition>($"{position}") : SdkBannerPosition.BottomCenter;
}
