/*
 * Runs one offer from button to reward. Initialize shows the button as ready, or as not loaded
 * while it requests an advertisement and starts the poller, which calls Initialize again after a
 * load. A click goes to TryWatchAd, and the service reports back through OnFullyWatched, OnClosed
 * or OnUnableToShow.
 */
namespace Brindlex.Services;

public enum RewardedAdError
{
    NotLoaded,
    NotAllowedToWatch,
    UnexpectedError,
}

/// <summary>Stands behind one rewarded-advertisement button. Only a whole advertisement grants anything.</summary>
public sealed class RewardedAdController(
    RewardedAdService service,
    RewardedAdLogger logger,
    RewardedAdTracker tracker,
    IRewardedAdPlacementLogic placementLogic,
    RewardedAdPresenter presenter,
    RewardedAdPoller? poller
) : IRewardedAdController
{
    public (string ItemReference, int Quantity) Reward =>
        placementLogic.RewardToGrant is { } reward ? (reward.RewardReference, reward.Quantity) : ("", 0);

    public bool AllowedToWatch() => tracker.AllowedToWatch() && placementLogic.AllowedToWatch();

    public void Initialize()
    {
        if (service.IsLoaded && AllowedToWatch())
        {
            presenter.InitializeAsLoaded();
            logger.AdReady();
        }
        else
        {
            presenter.InitializeAsNotYetLoaded();
            TryLoadAd();
        }
        presenter.SetOnClick(TryWatchAd);
    }

    public void TryLoadAd()
    {
        if (service.LoadAd())
            logger.AdLoadRequested();
        // Without a poller the button stays as it is until someone calls Initialize again. A
        // running poll is left to finish instead of being restarted.
        if (AllowedToWatch() && poller is { IsRunning: false })
            poller.Run(this);
    }

    public void TryWatchAd()
    {
        // Checked again at the click, since the limit or the loaded advertisement may have changed
        // since the button was set up.
        if (!AllowedToWatch())
        {
            presenter.ShowError(RewardedAdError.NotAllowedToWatch);
        }
        else if (!service.IsLoaded)
        {
            presenter.ShowError(RewardedAdError.NotLoaded);
        }
        else
        {
            presenter.BeforeAdStart();
            service.ShowAd(this);
            logger.AdShown();
        }
    }

    public void OnFullyWatched()
    {
        // Counted before Initialize below, so the button already reflects a limit reached by this
        // watch.
        tracker.TrackWatch();
        placementLogic.GrantReward();
        presenter.AnimateRewardGrant();
        logger.AdRewarded();
        TryLoadAd();
        Initialize();
    }

    public void OnClosed()
    {
        logger.AdClosed();
        presenter.AfterAdClosedOrFailed();
    }

    public void OnUnableToShow() => presenter.ShowError(RewardedAdError.UnexpectedError);
}
