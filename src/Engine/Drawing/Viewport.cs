namespace Brindlex.Engine;

/// <summary>
/// How the canvas lies in a surface of so many pixels: 640 units wide and at least 1136 high. A taller surface gives
/// it more height, a wider one leaves it centred with <see cref="Side"/> units free on either hand.
/// </summary>
public readonly record struct Viewport(int PixelWidth, int PixelHeight)
{
    public const float Width = 640,
        LeastHeight = 1136;

    public float Scale => Math.Min(PixelWidth / Width, PixelHeight / LeastHeight);
    public float Height => PixelHeight / Scale;

    /// <summary>The canvas starts on a whole pixel.</summary>
    public int Left => (int)MathF.Round((PixelWidth - Width * Scale) / 2);
    public float Side => Left / Scale;

    /// <summary>From pixels (0, 0 top left) to canvas units, y down.</summary>
    public (float X, float Y) ToCanvas(float pixelX, float pixelY) => ((pixelX - Left) / Scale, pixelY / Scale);
}
