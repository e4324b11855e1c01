namespace Brindlex.App;

/// <summary>The change of scene of the show: the curtain closes on one and parts on the next.</summary>
public sealed class Curtain() : FadeScreen(new Drapes())
{
    protected override void Show(float covered) => ((Drapes)Cover).Closed = Ease.InOutCubic.At(covered);
}
