using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Brindlex.Engine;

public sealed partial class Painter
{
    readonly Dictionary<(int Rays, Color Color), (SKPath Shape, SKPaint Light)> fans = [];

    /// <summary>
    /// Rays from the middle of a square that fade towards its rim, the first pointing up. They are drawn afresh each time:
    /// turning a kept picture of that size costs more.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public void DrawFan(float size, int rays, Color color)
    {
        if (at.Alpha <= 0 || size <= 0) return;
        if (!fans.TryGetValue((rays, color), out var fan)) fans[(rays, color)] = fan = MakeFan(rays, color);
        Set(Matrix3x2.CreateScale(size / 2) * Matrix3x2.CreateTranslation(size / 2, size / 2) * at.Space);
        fan.Light.ColorF = new(0, 0, 0, at.Alpha);
        canvas.DrawPath(fan.Shape, fan.Light);
    }

    static (SKPath, SKPaint) MakeFan(int rays, Color color)
    {
        using var builder = new SKPathBuilder();
        for (var ray = 0; ray < rays; ray++)
        {
            builder.MoveTo(0, 0);
            foreach (var edge in (float[])[(2 * ray - .5f) / rays, (2 * ray + .5f) / rays]) builder.LineTo(float.SinPi(edge), -float.CosPi(edge));
            builder.Close();
        }
        var middle = (SKColor)new SKColorF(color.R, color.G, color.B, color.A);
        var shader = SKShader.CreateRadialGradient(default, 1, [middle, middle.WithAlpha(0)], SKShaderTileMode.Clamp);
        return (builder.Detach(), new SKPaint { IsAntialias = true, Shader = shader });
    }
}
