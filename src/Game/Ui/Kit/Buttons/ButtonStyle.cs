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

    public float LipAt(float height) =>
        LipDepth
        ?? (
            height < 60 ? 5
            : height < 76 ? 6
            : 8
        );

    public float RadiusAt(float height) =>
        Radius
        ?? (
            height < 60 ? 18
            : height < 76 ? 22
            : 28
        );

    /// <summary>How far the face goes down when it is pressed.</summary>
    public float TravelAt(float height) => Math.Max(0, LipAt(height) - 2);

    /// <param name="pressed">From 0, at rest, to 1.</param>
    public Skin SkinAt(float height, float pressed = 0)
    {
        var drop = MathF.Round(TravelAt(height) * pressed);
        return new()
        {
            Fill = new(Color.Mix(Top, Bottom, pressed), Bottom),
            Radius = RadiusAt(height),
            Drop = drop,
            Lip = new(LipAt(height) - drop, Lip),
            Highlight = Kit.Shine(Shine * (1 - pressed)),
            Inner = new(0, 4, 6, Kit.Night.Fade(.28f * pressed)),
            Shadow = Ring is { } ring
                ? new(0, 0, 0, ring, Spread: 5)
                : Shadow with
                {
                    Y = Shadow.Y * (1 - .7f * pressed),
                    Blur = Shadow.Blur * (1 - .67f * pressed),
                },
            Glow = Glow,
        };
    }
}
