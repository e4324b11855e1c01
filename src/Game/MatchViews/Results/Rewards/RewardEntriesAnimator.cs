/*
 * Chains the removal of an entry: it fades out, the others swell slightly, its space is squeezed
 * shut, and they shrink back.
 */
namespace Brindlex.MatchViews;

/// <summary>Takes a claimed entry out of a list: it fades, and the entries below close the gap.</summary>
public static class RewardEntriesAnimator
{
    const float PopTime = .12f,
        SqueezeTime = .25f,
        FadeTime = .2f,
        MaxMessageScale = 1.03f;

    public static void AnimateRewardConsumption(Node entry, List<Node> entriesToMove, Action? onComplete) =>
        entry
            .FadeTo(0, FadeTime)
            .Then(() =>
            {
                ScaleAll(entriesToMove, MaxMessageScale);
                // The squeeze waits for the swelling, or starts at once if nothing moves.
                // onComplete does not wait for the shrinking, since ScaleAll returns immediately.
                TweenHelper
                    .SqueezeLayoutElement(entry, SqueezeTime)
                    .After(entriesToMove.Count > 0 ? PopTime : 0)
                    .Then(() => ScaleAll(entriesToMove, 1))
                    .Then(onComplete);
            });

    static void ScaleAll(List<Node> entries, float scale) => entries.ForEach(entry => entry.ScaleTo(scale, PopTime));
}
