/*
 * Ties one user and placement to AdManager, whose loaded advertisement is not asked for by
 * placement, and routes its outcomes to the controller.
 */
namespace Brindlex.Services;

public sealed class RewardedAdService(User user, RewardedAd.AdPlacement placement)
{
    public bool IsLoaded => AdManager.RewardedAdReady();

    /// <summary>Whether a load was started.</summary>
    public bool LoadAd() => AdManager.LoadRewardedAd();

    public void ShowAd(RewardedAdController handler) =>
        AdManager.ShowRewardedAd(user, placement, handler.OnFullyWatched, handler.OnClosed, handler.OnUnableToShow);
}
