namespace Brindlex.Ui;

/// <summary>Moves the node that it is added to, with all pictures and texts below it, between its colours and grey.</summary>
public sealed class Desaturater : Component
{
    Tween? fading;

    /// <summary>0 is coloured, 1 grey.</summary>
    public float Lerp
    {
        get => Node.GroupGrey;
        set => Node.GroupGrey = value;
    }

    public Tween TweenTo(float target, float duration, Action? onComplete = null)
    {
        fading?.Cancel();
        return fading = Node.Animate(Lerp, target, duration, amount => Lerp = amount).Then(() => onComplete?.Invoke());
    }
}
