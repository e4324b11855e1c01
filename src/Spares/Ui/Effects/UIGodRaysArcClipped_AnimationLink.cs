namespace Brindlex.Ui;

/// <summary>The two angles between which its <see cref="Rays"/> shine, for a clip to animate.</summary>
public sealed class UIGodRaysArcClipped_AnimationLink : Component
{
    Vec2 currentBoundaryDegrees;

    public Vec2 BoundaryDegrees { get; set; }

    protected override void Update()
    {
        if ((BoundaryDegrees - currentBoundaryDegrees).Length < 1e-5f)
            return;
        currentBoundaryDegrees = BoundaryDegrees;
        ((Rays)Node).BoundaryDegrees = (BoundaryDegrees.X, BoundaryDegrees.Y);
    }
}
