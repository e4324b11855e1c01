/*
 * Passes the controller's calls on to the button view and the screen's animator, and brings both
 * back to rest when an advertisement can't be shown.
 */
namespace Brindlex.Services;

/// <summary>The visible side of an offer: its button, its reward's animation and its one error message.</summary>
public sealed class RewardedAdPresenter(
    ICommonModalOwner modalOwner,
    IRewardedAdButtonView view,
    IRewardedAdRewardAnimator animator
)
{
    public void InitializeAsLoaded() => view.InitializeAsLoaded();

    public void InitializeAsNotYetLoaded() => view.InitializeAsNotLoaded();

    public void SetOnClick(Action tryWatchAd) => view.SetOnClick(tryWatchAd);

    public void BeforeAdStart() => animator.BeforeAdStart();

    public void AfterAdClosedOrFailed() => animator.AfterAdClosedOrFailed();

    public void AnimateRewardGrant() => animator.AfterAdRewarded();

    /// <summary>
    /// The player sees the same message for each error; the exact reason goes to the log alone. The
    /// button is then set to not loaded, and the animator is told, so it can undo what
    /// BeforeAdStart did.
    /// </summary>
    public void ShowError(RewardedAdError error)
    {
        Log.Info($"No rewarded advertisement: {error}");
        modalOwner.ShowInformationModal(
            new ModalData
            {
                Title = new("rewarded_ads.ad_unavailable.title"),
                Description = new("rewarded_ads.ad_unavailable.description"),
            }
        );
        InitializeAsNotYetLoaded();
        AfterAdClosedOrFailed();
    }
}
