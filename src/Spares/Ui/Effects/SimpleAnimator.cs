namespace Brindlex.Ui;

/// <summary>Pops a node in after a delay, during which it is not seen.</summary>
public sealed class SimpleAnimator(Node target, float popInAnimLength = .3f) : Component
{
    Tween? popping;

    public float PopInAnimLength => popInAnimLength;

    /// <returns>The length of the pop without its delay; 0 on a node that is not active, which does not complete either.</returns>
    public float Play(float delay = 0, Action? onComplete = null)
    {
        if (!target.ActiveInScene)
            return 0;
        popping?.Cancel();
        target.Scale = 0;
        popping = target.ScaleTo(1, popInAnimLength, Ease.OutBack).After(delay).Then(onComplete);
        return popInAnimLength;
    }

    protected override void Deactivated()
    {
        if (popping is not { Done: false })
            return;
        popping.Cancel();
        target.Scale = 1;
    }
}
