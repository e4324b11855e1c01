namespace Brindlex.Ui;

/// <summary>The colours of a thing that can be pressed. Radius and lip follow its height unless they are given.</summary>
public sealed record ButtonStyle(Color Top, Color Bottom, Color Lip, float Shine, Color Text)
{
    public string Sound { get; init; } = "buttonClick";
    public float? Radius { get; init; }
    public float? LipDepth { get; init; }
    public Shade Shadow { get; init; } = Kit.Shadow(10, 18, .4f);
    public Shade Glow { get; init; }
    /// <summary>A line around the whole button: at work, picked, the right answer.</summary>
    public Color? Ring { get; init; }

    public float LipAt(float height) => LipDepth ?? (height < 60 ? 5 : height < 76 ? 6 : 8);

    public float RadiusAt(float height) => Radius ?? (height < 60 ? 18 : height < 76 ? 22 : 28);

    public Skin Rest(float height) => new()
    {
        Fill = new(Top, Bottom),
        Radius = RadiusAt(height),
        Lip = new(LipAt(height), Lip),
        Highlight = Kit.Shine(Shine),
        Shadow = Ring is { } ring ? new(0, 0, 0, ring, Spread: 5) : Shadow,
        Glow = Glow,
    };

    public Skin Pressed(float height) => Rest(height) with
    {
        Fill = Bottom,
        Drop = LipAt(height) - 2,
        Lip = new(2, Lip),
        Highlight = default,
        Inner = new(0, 4, 6, Kit.Night.Fade(.28f)),
        Shadow = Ring is { } ring ? new(0, 0, 0, ring, Spread: 5) : Kit.Shadow(3, 6, .4f),
    };
}
