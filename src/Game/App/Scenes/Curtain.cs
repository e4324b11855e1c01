namespace Brindlex.App;

/// <summary>The change of scene of the show: the curtain closes on one and parts on the next.</summary>
public sealed class Curtain() : FadeScreen(new Drapes())
{
    /// <summary>Where only the halves themselves take touches, what shows between them can be used before they are gone.</summary>
    public bool UsableWhileParting { get; init; }

    protected override void Show(float covered) => ((Drapes)Cover).Closed = Ease.InOutCubic.At(covered);

    protected override bool BlocksAll(int to) => to != 0 || !UsableWhileParting;
}
