namespace Brindlex.Ui;

/// <summary>Slowly turning rays about the middle of its place, which is square: 1280 across fills a screen.</summary>
public sealed class Rays : Picture
{
    const float DegreesASecond = 4, RayToRay = 22.5f;

    public static readonly Color Rose = ((Color)0xF02F86).Fade(.6f), Violet = ((Color)0x9B4DFF).Fade(.6f), Amber = Kit.Amber.Fade(.5f);

    Tween? turning;

    public Rays(Color? color = null) : base("kit/rays")
    {
        var light = color ?? Rose;
        (Silhouette, SilhouetteColor, Alpha, Place) = (1, light with { A = 1 }, light.A, Centre(1280, 1280));
    }

    protected override void Activated() => turning = this.Animate(0, -RayToRay, RayToRay / DegreesASecond, turn => Rotation = turn).Loop().Idle();

    protected override void Deactivated() => turning?.Cancel();
}
