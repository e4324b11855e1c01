namespace Brindlex.App;

/// <summary>Shows a modal's content by the clip "PopIn", also whenever it becomes active, and hides it by "Hide".</summary>
public class StateMachineModalContentAnimator(Animator animator) : Component, IModalContentAnimator
{
    Action? whenHidden;

    /// <summary>The entrance of a box: it drops into place while the screen dims.</summary>
    public StateMachineModalContentAnimator(Node overlay, Node content)
        : this(
            new Animator
            {
                ["PopIn"] = new Clip(.28f)
                    .Fade(overlay, 0, 1, end: .2f)
                    .Fade(content, 0, 1, end: .12f)
                    .Shift(content, (0, 40), 0, Ease.OutBack),
                ["Hide"] = new Clip(.16f)
                    .Fade(overlay, 1, 0)
                    .Fade(content, 1, 0)
                    .Shift(content, 0, (0, -20), Ease.InQuad),
            }
        ) { }

    protected Animator Clips => animator;

    public float TotalTime() => animator.TotalTime;

    /// <param name="whenShown">Is not called by this animator.</param>
    public virtual void Show(Action? whenShown = null) => animator.Trigger("PopIn");

    public virtual void Hide(Action? whenHidden = null)
    {
        this.whenHidden = whenHidden;
        // A covered modal is closed a second time. Its trigger would be held, and hide it at its next opening.
        if (!Node.ActiveInScene)
            FinishedAnimating();
        else if (animator is not { State: "Hide", IsPlaying: true })
            animator.Trigger("Hide", FinishedAnimating);
    }

    protected override void Created() => Node.AddComponent(animator);

    protected override void Activated() => Show();

    void FinishedAnimating() => whenHidden?.Invoke();
}
