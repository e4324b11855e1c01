using SkiaSharp;

namespace Brindlex.Engine;

static class ColorEffects
{
    /// <summary>Grey first, then the silhouette's colour, then the tint, then the screen. Null when nothing changes.</summary>
    public static SKColorFilter? Filter(Color tint, float grey, float silhouette, Color shape, Color screen)
    {
        // A tint alone needs no matrix, which takes twice as long.
        if (grey == 0 && silhouette == 0 && screen == Color.Black)
            return tint == Color.White ? null : SKColorFilter.CreateBlendMode((SKColor)tint.Skia, SKBlendMode.Modulate);
        // One matrix: what of red, green and blue goes into each, and what is added.
        Span<float> matrix = stackalloc float[20];
        Span<float> light = [.299f, .587f, .114f];
        Span<float> tints = [tint.R * (1 - screen.R), tint.G * (1 - screen.G), tint.B * (1 - screen.B)];
        Span<float> screens = [screen.R, screen.G, screen.B];
        Span<float> shapes = [shape.R, shape.G, shape.B];
        var rest = 1 - silhouette;
        for (var to = 0; to < 3; to++)
        {
            for (var from = 0; from < 3; from++)
                matrix[to * 5 + from] = tints[to] * rest * (light[from] * grey + (to == from ? 1 - grey : 0));
            matrix[to * 5 + 4] = tints[to] * silhouette * shapes[to] + screens[to];
        }
        matrix[18] = tint.A;
        return SKColorFilter.CreateColorMatrix(matrix);
    }
}
