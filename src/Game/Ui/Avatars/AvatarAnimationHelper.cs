/*
 * Replaces a decoration by running the caller's update between an animation out and one in. With
 * the way out, the order is a wait of 1, out for .3, update, in for .3, so 1.6 in all. Without it,
 * the update runs at once and only the animation in waits.
 */
namespace Brindlex.Ui;

/// <summary>How one decoration gives way to another, a second after it is asked for.</summary>
public static class AvatarAnimationHelper
{
    const float LOCKED_ALPHA = .5f,
        ANIMATION_TIME = .3f,
        ANIMATION_DELAY = 1,
        MAX_SCALE = 1.1f;

    public static float GetAlphaForLockedState(bool locked) => locked ? LOCKED_ALPHA : 1;

    public static void AnimateChangeWithAlpha(Node target, Action updateDecoration, bool fadeOutFirst)
    {
        if (fadeOutFirst)
            TweenHelper.Alpha(target, 0, 1, ANIMATION_TIME).After(ANIMATION_DELAY).Then(() => ShowNew(0));
        else
            ShowNew(ANIMATION_DELAY);

        void ShowNew(float delay)
        {
            // Hidden before the update, so that the new decoration does not show at full strength
            // before its fade begins.
            target.Alpha = 0;
            updateDecoration();
            target.FadeTo(1, ANIMATION_TIME).After(delay);
        }
    }

    public static void AnimateChangeWithScale(Node target, Action updateDecoration, bool popOutFirst)
    {
        if (popOutFirst)
            TweenHelper
                .PopOut(target, MAX_SCALE, ANIMATION_TIME)
                .AddDelay(ANIMATION_DELAY)
                .AddOnComplete(() => ShowNew(0));
        else
            ShowNew(ANIMATION_DELAY);

        void ShowNew(float delay)
        {
            updateDecoration();
            TweenHelper.PopIn(target, MAX_SCALE, ANIMATION_TIME).AddDelay(delay).SetEase(Ease.OutQuad);
        }
    }
}
