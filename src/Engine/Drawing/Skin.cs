namespace Brindlex.Engine;

/// <summary>Distances from the four edges.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom)
{
    public Edges(float all)
        : this(all, all, all, all) { }

    public static implicit operator Edges(float all) => new(all);
}

/// <summary>Corner radii. More than half the size gives a pill or a circle; an oval follows the sides instead.</summary>
public readonly record struct Corners(float TopLeft, float TopRight, float BottomRight, float BottomLeft)
{
    public static readonly Corners Oval = new(-1, -1, -1, -1);
    public static readonly Corners Pill = 9999;

    public static implicit operator Corners(float all) => new(all, all, all, all);

    public static Corners Top(float radius) => new(radius, radius, 0, 0);

    public static Corners Right(float radius) => new(0, radius, radius, 0);
}

/// <summary>A copy of the shape's outline, moved, softened and grown: a shadow or glow outside, a light line or shadow inside.</summary>
public readonly record struct Shade(float X, float Y, float Blur, Color Color, float Spread = 0);

/// <summary>The side wall under a solid thing that can be pressed.</summary>
public readonly record struct Lip(float Depth, Color Color);

/// <summary>A line along the shape. Out tells how far its outer edge lies outside.</summary>
public readonly record struct Stroke(float Width, Color Color, float Out = 0);

/// <summary>
/// How the body of a control looks: everything that is painted at once and kept. A state of a control is a copy
/// with some values changed. Sizes are canvas units.
/// </summary>
public sealed record Skin
{
    public static readonly Skin None = new();

    public Brush? Fill { get; init; }
    public Corners Radius { get; init; }
    public Lip Lip { get; init; }

    /// <summary>How far the shape has sunk: a pressed button.</summary>
    public float Drop { get; init; }
    public Stroke Stroke { get; init; }
    public Shade Highlight { get; init; }
    public Shade Inner { get; init; }
    public Shade Shadow { get; init; }
    public Shade Glow { get; init; }

    /// <summary>An outline as SVG path data on a grid of the size given by <see cref="Grid"/>, in place of the rectangle.</summary>
    public string? Outline { get; init; }
    public (float Width, float Height) Grid { get; init; }

    /// <summary>A shipped picture whose opacity cuts the shape.</summary>
    public string? Mask { get; init; }

    /// <summary>Further skins on top of the fill, cut to the shape and kept in the same picture.</summary>
    public Layers? Layers { get; init; }

    public bool Mirror { get; init; }

    /// <summary>Drawn at a quarter of its size and stretched: for what has no sharp edge.</summary>
    public bool Soft { get; init; }

    public static Skin Picture(string path) => new() { Fill = Brush.Picture(path) };

    /// <summary>No pixel of the rectangle lets through what lies behind.</summary>
    internal bool CoversAll =>
        Fill is { Opaque: true } && Radius == default && Outline == null && Mask == null && Drop == 0;

    /// <summary>Its colour, if it is a rectangle of one colour and nothing else. Such a one needs no picture.</summary>
    internal Color? PlainColor =>
        Fill?.OneColor is { } color
        && Radius == default
        && (Outline, Mask, Layers) is (null, null, null)
        && (Drop, Lip.Depth, Stroke.Width) is (0, 0, 0)
        && (Highlight.Color.A, Inner.Color.A, Shadow.Color.A, Glow.Color.A) is (0, 0, 0, 0)
            ? color
            : null;

    /// <summary>How far paint reaches over the rectangle.</summary>
    internal Edges Overhang
    {
        get
        {
            float left = 0,
                top = 0,
                right = 0,
                bottom = 0;
            void Reach(Shade shade)
            {
                if (shade.Color.A <= 0)
                    return;
                var reach = shade.Blur * 1.5f + shade.Spread;
                left = Math.Max(left, reach - shade.X);
                right = Math.Max(right, reach + shade.X);
                top = Math.Max(top, reach - shade.Y);
                bottom = Math.Max(bottom, reach + shade.Y);
            }
            Reach(Shadow);
            Reach(Glow);
            if (Stroke.Width > 0)
                Reach(new(0, 0, 0, Stroke.Color, Stroke.Out));
            return new(left, top, right, bottom);
        }
    }
}
