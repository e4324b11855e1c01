namespace Brindlex.MatchViews;

/// <summary>Holds the results during an advertisement. After a reward it is the points' explosion that resumes them.</summary>
public sealed class CollectionEventRewardedAdAnimator(
    FinalResultsAdPause pause,
    IRewardedAdRewardAnimator subAnimator,
    Action logAction
) : IRewardedAdRewardAnimator
{
    bool rewarded;

    public void BeforeAdStart() => pause.PauseAutoContinueForAds();

    public void AfterAdRewarded()
    {
        rewarded = true;
        subAnimator.AfterAdRewarded();
        logAction();
    }

    public void AfterAdClosedOrFailed()
    {
        if (!rewarded)
            pause.ResumeAnimationsAfterRewards();
    }
}
