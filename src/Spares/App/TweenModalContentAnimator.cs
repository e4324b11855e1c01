namespace Brindlex.App;

/// <param name="animator">Needs its <see cref="TweenAnimator.AutoStart"/>: the first opening only activates the modal.</param>
public sealed class TweenModalContentAnimator(TweenAnimator animator) : IModalContentAnimator
{
    public void Show(Action? whenShown = null) => animator.PlayEnterAnimation(whenShown);

    public void Hide(Action? whenHidden = null) => animator.PlayExitAnimation(whenHidden);

    public void Show(string animationName, Node? sourceObject, Node? moveTargetObject, Action? onComplete) =>
        animator.PlayAnimationByName(animationName, sourceObject, moveTargetObject, onComplete);
}
