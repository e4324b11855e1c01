/*
 * Chains header, players and scores through callbacks, while the host enters on a separate timer.
 * Play is the full sequence; ShowVesker runs only his part, for use after a bail-out.
 */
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

    /// <param name="mood">The host's, as he comments on the scores.</param>
    public void Play(Action? onAnimationComplete, bool bailOutUser, HostMood mood)
    {
        header.Active = false;
        Schedule(
            DelayBeforeAnimationsBegin,
            () =>
            {
                // He starts to slide in .1 + .4 = .5 seconds after Play, whether or not the
                // players have finished.
                if (!bailOutUser)
                    AnimateVeskerIntro(null);
                header.Drop();
                players.PlayEntryAnimations(() => players.AnimateScores(Finish));
            }
        );

        void Finish()
        {
            if (!bailOutUser)
            {
                vesker.Speak(mood);
                vesker.SparkleRoundImage();
            }
            // Runs in a bail-out too, so the caller can go on without the host.
            onAnimationComplete?.Invoke();
        }
    }

    /// <summary>
    /// No scores are awaited here, so he speaks as soon as the banner and button are up.
    /// </summary>
    public void ShowVesker() =>
        AnimateVeskerIntro(() =>
        {
            vesker.Speak(HostMood.Happy);
            vesker.SparkleRoundImage();
        });

    void AnimateVeskerIntro(Action? onComplete) =>
        Schedule(DelayBeforeShowingVesker, () => vesker.SlideIn(() => vesker.ShowRoundImageAndButtons(onComplete)));
}
