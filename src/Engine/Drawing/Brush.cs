using SkiaSharp;

namespace Brindlex.Engine;

/// <summary>How a picture lies in an area: all of it visible, all of the area covered, or pulled to the area's size.</summary>
public enum Fit
{
    Whole,
    Cover,
    Stretch,
}

/// <summary>What covers a shape: one colour, a gradient, or a picture. Two brushes with the same values are equal.</summary>
public sealed class Brush : IEquatable<Brush>
{
    public readonly record struct Stop(float At, Color Color);

    enum Kind
    {
        Linear,
        Radial,
        Corners,
        Picture,
        Slices,
    }

    readonly Kind kind;
    readonly Stop[] stops = [];
    readonly float angle,
        reach = 1;
    readonly string picture = "";
    readonly Edges slices;
    readonly Fit fit;

    /// <summary>From top to bottom.</summary>
    public Brush(Color top, Color bottom)
        : this(0, [new(0, top), new(1, bottom)]) { }

    /// <summary>A linear gradient. 0 degrees runs down, 90 to the right.</summary>
    public Brush(float degrees, params Stop[] stops)
    {
        kind = Kind.Linear;
        angle = degrees;
        this.stops = stops;
    }

    Brush(float reach, Kind kind, Stop[] stops)
    {
        this.kind = kind;
        this.stops = stops;
        this.reach = reach;
    }

    Brush(Kind kind, string picture, Fit fit, Edges slices)
    {
        this.kind = kind;
        this.picture = picture;
        this.fit = fit;
        this.slices = slices;
    }

    public static implicit operator Brush(Color color) => new(0, new Stop(0, color));

    public static implicit operator Brush(int rgb) => (Color)rgb;

    /// <summary>From the centre outwards; at reach 1 the last colour touches the nearest edges' middles.</summary>
    public static Brush Radial(float reach, params Stop[] stops) => new(reach, Kind.Radial, stops);

    /// <summary>Four colours that blend between the corners.</summary>
    public static Brush Corners(Color topLeft, Color topRight, Color bottomLeft, Color bottomRight) =>
        new(1, Kind.Corners, [new(0, topLeft), new(0, topRight), new(1, bottomLeft), new(1, bottomRight)]);

    /// <summary>A shipped picture by its path below images, without an ending.</summary>
    public static Brush Picture(string path, Fit fit = Fit.Whole) => new(Kind.Picture, path, fit, default);

    /// <summary>A picture whose borders keep their width (in the picture's own units) while its middle stretches.</summary>
    public static Brush Slices(string path, Edges borders) => new(Kind.Slices, path, Fit.Stretch, borders);

    internal string? PicturePath => kind is Kind.Picture or Kind.Slices ? picture : null;
    internal Fit Fit => fit;
    internal Edges? Borders => kind == Kind.Slices ? slices : null;
    internal bool RunsDown => kind == Kind.Linear && angle == 0 && stops.Length > 1;
    internal Color? OneColor => stops.Length == 1 ? stops[0].Color : null;
    internal bool Opaque => stops.Length > 0 && Array.TrueForAll(stops, stop => stop.Color.A >= 1);

    /// <summary>Sets a paint up for everything but pictures.</summary>
    internal void Apply(SKPaint paint, SKRect area)
    {
        if (stops.Length == 1)
        {
            paint.Shader = null;
            paint.ColorF = stops[0].Color.Skia;
            return;
        }
        var colors = Array.ConvertAll(stops, stop => stop.Color.Skia);
        var places = Array.ConvertAll(stops, stop => stop.At);
        paint.ColorF = Color.White.Skia;
        paint.IsDither = true;
        if (kind == Kind.Corners)
        {
            paint.Shader = CornerBlend(area);
            return;
        }
        if (kind == Kind.Radial)
        {
            var ratio = SKMatrix.CreateScale(1, area.Height / area.Width, area.MidX, area.MidY);
            paint.Shader = SKShader.CreateRadialGradient(
                new(area.MidX, area.MidY),
                area.Width / 2 * reach,
                colors,
                null,
                places,
                SKShaderTileMode.Clamp,
                ratio
            );
            return;
        }
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        var half = (MathF.Abs(sin) * area.Width + MathF.Abs(cos) * area.Height) / 2;
        paint.Shader = SKShader.CreateLinearGradient(
            new(area.MidX - sin * half, area.MidY - cos * half),
            new(area.MidX + sin * half, area.MidY + cos * half),
            colors,
            null,
            places,
            SKShaderTileMode.Clamp
        );
    }

    // A picture of two by two pixels, stretched until their middles lie on the corners.
    SKShader CornerBlend(SKRect area)
    {
        using var pixels = new SKBitmap(2, 2) { Pixels = Array.ConvertAll(stops, stop => (SKColor)stop.Color.Skia) };
        using var image = SKImage.FromBitmap(pixels);
        return image.ToShader(
            SKShaderTileMode.Clamp,
            SKShaderTileMode.Clamp,
            new SKSamplingOptions(SKFilterMode.Linear),
            SKMatrix.CreateScaleTranslation(
                area.Width,
                area.Height,
                area.Left - area.Width / 2,
                area.Top - area.Height / 2
            )
        );
    }

    public bool Equals(Brush? other) =>
        other != null
        && kind == other.kind
        && angle == other.angle
        && reach == other.reach
        && picture == other.picture
        && fit == other.fit
        && slices == other.slices
        && stops.AsSpan().SequenceEqual(other.stops);

    public override bool Equals(object? other) => Equals(other as Brush);

    public override int GetHashCode()
    {
        var hash = new HashCode();
        hash.Add(kind);
        hash.Add(picture);
        hash.Add(angle);
        foreach (var stop in stops)
            hash.Add(stop);
        return hash.ToHashCode();
    }
}
