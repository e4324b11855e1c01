/*
 * Grows a modal's content out of a node and shrinks it back, or falls back to the base animations
 * until Initialize has been called. Show sets the small starting state and Hide does not, but both
 * end in Animate, which replaces whatever is still running. Reset returns to the base animations.
 */
namespace Brindlex.App;

/// <summary>Once initialised, the content grows out of a point, such as the button that opened it, and shrinks into it.</summary>
public sealed class MinimizableModalContentAnimator : StateMachineModalContentAnimator
{
    const float MinimizeAnimationTime = .4f;

    readonly Node overlay,
        content;
    TweenCollection? running;
    Node? minimizeTo;
    bool initialized;

    public MinimizableModalContentAnimator(Node overlay, Node content)
        : base(overlay, content)
    {
        this.overlay = overlay;
        this.content = content;
    }

    /// <summary>
    /// Taking off the current Offset gives the resting position, so a shift under way does not skew
    /// the result: target 300, position 120 and offset 20 give 300 - 100 = 200. If the node is
    /// gone, the content scales in place.
    /// </summary>
    Vec2 Minimized =>
        minimizeTo.Exists()
            ? content.LocalPositionOf(minimizeTo) - (content.LocalPosition - content.Offset)
            : Vec2.Zero;

    /// <param name="transformToMinimizeTo">With none, the content scales where it is.</param>
    public void Initialize(Node? transformToMinimizeTo)
    {
        minimizeTo = transformToMinimizeTo;
        initialized = true;
    }

    /// <summary>Back to the entrance of a plain box.</summary>
    public void Reset()
    {
        running?.Cancel();
        initialized = false;
        // A cancelled shrink may have left the content small, and the base animations are not told
        // of it.
        content.Scale = 1;
    }

    public override void Show(Action? whenShown = null)
    {
        if (!initialized)
        {
            base.Show(whenShown);
            return;
        }
        content.Scale = 0;
        content.Offset = Minimized;
        content.Alpha = 0;
        overlay.Alpha = 0;
        Animate(1, Vec2.Zero, Ease.OutSine, whenShown);
    }

    public override void Hide(Action? whenHidden = null)
    {
        if (initialized)
            Animate(0, Minimized, Ease.InSine, whenHidden);
        else
            base.Hide(whenHidden);
    }

    void Animate(float to, Vec2 offset, Ease ease, Action? onComplete)
    {
        // Both kinds of animation are stopped first, since two at once would pull at the same
        // values.
        Clips.Stop();
        running?.Cancel();
        running = new TweenCollection(
            content.ScaleTo(to, MinimizeAnimationTime),
            overlay.FadeTo(to, MinimizeAnimationTime),
            content.FadeTo(to, MinimizeAnimationTime),
            content.ShiftTo(offset, MinimizeAnimationTime)
        )
            .SetEase(ease)
            .SetOnComplete(onComplete);
    }
}
