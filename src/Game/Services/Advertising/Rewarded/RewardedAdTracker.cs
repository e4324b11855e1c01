namespace Brindlex.Services;

/// <summary>Holds a player to a placement's limit for the period.</summary>
public sealed class RewardedAdTracker(User user, RewardedAd.AdPlacement placement)
{
    public bool AllowedToWatch() => RewardedAdsHelper.ShouldShowRewardedAd(user, placement);

    public void TrackWatch() => RewardedAdsHelper.TrackWatchedRewardedAd(placement);
}
