namespace Brindlex.App;

/// <summary>The arrow of a hint. It comes a little after the words, and bobs at its target until it is reset.</summary>
public sealed class FTUEArrow : Node
{
    const float Delay = .8f,
        FadeTime = .3f,
        Distance = .75f;

    readonly TipArrow arrow = new() { Active = false };
    Node? target;
    Tween? coming;

    public FTUEArrow() => Add(arrow);

    /// <param name="rotation">Degrees counter-clockwise from pointing down.</param>
    public void PointAt(Node thing, float rotation)
    {
        Reset();
        target = thing;
        arrow.Rotation = rotation;
        arrow.Alpha = 0;
        arrow.Active = true;
        coming = arrow.FadeTo(1, FadeTime).After(Delay);
    }

    public void Reset()
    {
        coming?.Cancel();
        target = null;
        arrow.Active = false;
    }

    // The target may still be sliding in, and the window may be resized.
    protected override void LateUpdate()
    {
        if (!target.Exists())
            return;
        var (sin, cos) = float.SinCosPi(arrow.Rotation / 180);
        arrow.CanvasPosition = target.CanvasCentre + new Vec2(-sin, cos) * (Distance * World.Unit);
    }
}
