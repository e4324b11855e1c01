namespace Brindlex.Ui;

/// <summary>Bulbs as high as its place, from its left end to its right, with a light that chases along them.</summary>
public sealed class BulbRow : Node
{
    const int Phases = 3;
    const float PhaseSeconds = .3f;

    static readonly Skin bulb = new()
    {
        Fill = (Color)0xFFF6D0,
        Radius = Corners.Oval,
        Glow = new(0, 0, 8, ((Color)0xFFC85A).Fade(.85f), Spread: 2.5f),
    };

    Tween? chasing;
    int phase;

    /// <summary>About how far apart they are.</summary>
    public float Step
    {
        get;
        set => Set(ref field, value);
    } = 42;

    protected override void Activated() =>
        chasing = this.Animate(0, Phases, Phases * PhaseSeconds, time => Set(ref phase, (int)time % Phases))
            .Loop()
            .Idle();

    protected override void Deactivated() => chasing?.Cancel();

    protected override void Draw(Painter painter)
    {
        var length = Width - Height;
        var gaps = (int)MathF.Round(length / Step);
        for (var i = 0; i <= gaps; i++)
        {
            painter.Enter(gaps == 0 ? length / 2 : i * length / gaps, 0, i % Phases == phase ? .55f : 1);
            painter.Draw(bulb, Height, Height);
            painter.Leave();
        }
    }
}
