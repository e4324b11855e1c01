using Brindlex.Analytics;

namespace Brindlex.Services;

/// <summary>Asks whether advertisers may track the player, where a platform has such a question, and tells the social network.</summary>
public static class AppTrackingTransparencyHelper
{
    public static void ShowModal(Action? onComplete = null) =>
        Attribution.ShowAppTrackingTransparency(_ =>
        {
            UpdateFacebookTracking();
            onComplete?.Invoke();
        });

    public static void UpdateFacebookTracking()
    {
        if (Providers.Facebook.IsInitialized)
            Providers.Facebook.SetAdvertiserTrackingEnabled(
                Attribution.TrackingAuthorizationStatus.AdvertiserTrackingEnabled
            );
    }
}
