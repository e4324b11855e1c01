namespace Brindlex.MatchViews;

/// <summary>The order in which the standings unfold: header, players, scores, and the host alongside.</summary>
public sealed class InterimResultsViewAnimator(
    ResultsPlayersAnimator players,
    HangingBanner header,
    ResultsVeskerMessageAnimator vesker
) : Component
{
    const float DelayBeforeAnimationsBegin = .1f,
        DelayBeforeShowingVesker = .4f;

    public void Play(Action? onAnimationComplete, bool bailOutUser)
    {
        header.Active = false;
        Schedule(
            DelayBeforeAnimationsBegin,
            () =>
            {
                if (!bailOutUser)
                    AnimateVeskerIntro(null);
                header.Drop();
                players.PlayEntryAnimations(() => players.AnimateScores(Finish));
            }
        );

        void Finish()
        {
            if (!bailOutUser)
                vesker.SparkleRoundImage();
            onAnimationComplete?.Invoke();
        }
    }

    public void ShowVesker() => AnimateVeskerIntro(() => vesker.SparkleRoundImage());

    void AnimateVeskerIntro(Action? onComplete) =>
        Schedule(DelayBeforeShowingVesker, () => vesker.SlideIn(() => vesker.ShowRoundImageAndButtons(onComplete)));
}
