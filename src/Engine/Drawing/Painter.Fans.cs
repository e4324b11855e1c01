using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Brindlex.Engine;

public sealed partial class Painter
{
    const int FanLightPixels = 256,
        MostFans = 32;

    readonly Dictionary<(int Rays, Color Color), (SKPath Shape, SKPaint Light)> fans = [];
    readonly SKPath turnedFan = new();

    /// <summary>
    /// Rays from the middle of a square that fade towards its rim, the first pointing up until they are turned. Only their outline
    /// turns, over a picture of the light that stays upright: a gradient or a turned picture costs five times as much in software.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public void DrawFan(float size, int rays, Color color, float degrees)
    {
        if (rehearsing || at.Alpha <= 0 || size <= 0)
            return;
        if (!fans.TryGetValue((rays, color), out var fan))
        {
            // An animated colour asks for a new light in every frame.
            if (fans.Count == MostFans)
                ForgetFans();
            fans[(rays, color)] = fan = (FanShape(rays), FanLight(color));
        }
        var smooth = !at.Fading && bodies >= lastDimming;
        Note(0, 0, size, size, HashCode.Combine(rays, color, degrees, smooth));
        Set(Matrix3x2.CreateScale(size / 2) * Matrix3x2.CreateTranslation(size / 2, size / 2) * at.Space);
        fan.Shape.Transform(SKMatrix.CreateRotationDegrees(degrees), turnedFan);
        // Smooth edges are two thirds of the cost, and are not seen in a fade or behind a dimming.
        fan.Light.IsAntialias = smooth;
        fan.Light.ColorF = new(0, 0, 0, at.Alpha);
        WideRegisters.Clear();
        canvas.DrawPath(turnedFan, fan.Light);
    }

    /// <summary>Hides all of a square but a wedge, clockwise between two angles from straight up, until the next <see cref="Leave"/>.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public void EnterWedge(float size, float fromDegrees, float toDegrees)
    {
        Push();
        at.Confined = true;
        at.Within = HashCode.Combine(at.Within, at.Space, size, fromDegrees, toDegrees);
        if (rehearsing)
            return;
        at.Saves++;
        canvas.Save();
        Set(at.Space);
        using var builder = new SKPathBuilder();
        builder.MoveTo(size / 2, size / 2);
        builder.ArcTo(SKRect.Create(size, size), fromDegrees - 90, toDegrees - fromDegrees, false);
        builder.Close();
        using var wedge = builder.Detach();
        canvas.ClipPath(wedge, SKClipOperation.Intersect, antialias: true);
    }

    void ForgetFans()
    {
        foreach (var (shape, light) in fans.Values)
        {
            shape.Dispose();
            light.Dispose();
        }
        fans.Clear();
    }

    static SKPath FanShape(int rays)
    {
        using var builder = new SKPathBuilder();
        for (var ray = 0; ray < rays; ray++)
        {
            builder.MoveTo(0, 0);
            foreach (var edge in (float[])[(2 * ray - .5f) / rays, (2 * ray + .5f) / rays])
                builder.LineTo(float.SinPi(edge), -float.CosPi(edge));
            builder.Close();
        }
        return builder.Detach();
    }

    static SKPaint FanLight(Color color)
    {
        const float radius = FanLightPixels / 2;
        var middle = (SKColor)color.Skia;
        using var gradient = SKShader.CreateRadialGradient(
            new(radius, radius),
            radius,
            [middle, middle.WithAlpha(0)],
            SKShaderTileMode.Clamp
        );
        using var fill = new SKPaint { Shader = gradient };
        using var surface = SKSurface.Create(
            new SKImageInfo(FanLightPixels, FanLightPixels, SKColorType.Bgra8888, SKAlphaType.Premul)
        );
        surface.Canvas.DrawPaint(fill);
        using var light = surface.Snapshot();
        using var shader = light.ToShader(
            SKShaderTileMode.Clamp,
            SKShaderTileMode.Clamp,
            SKSamplingOptions.Default,
            SKMatrix.CreateScaleTranslation(1 / radius, 1 / radius, -1, -1)
        );
        return new() { Shader = shader };
    }
}
