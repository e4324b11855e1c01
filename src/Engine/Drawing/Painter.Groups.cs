using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Brindlex.Engine;

public sealed partial class Painter
{
    /// <summary>
    /// Pixels as large as the picture, on which a group is put together when the processor draws. Skia would ask the system
    /// for new ones at every fade, and touching those for the first time can take longer than a frame.
    /// </summary>
    sealed class GroupPixels : IDisposable
    {
        readonly SKSurface surface;

        public GroupPixels(int width, int height)
        {
            surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
            Canvas = surface.Canvas;
            using var pixels = surface.PeekPixels();
            Image = SKImage.FromPixels(pixels);
        }

        public SKCanvas Canvas { get; }

        /// <summary>The very pixels of <see cref="Canvas"/>, not a copy.</summary>
        public SKImage Image { get; }

        public void Dispose()
        {
            Image.Dispose();
            surface.Dispose();
        }
    }

    readonly record struct OpenGroup(int Depth, SKCanvas Target, SKRect Bounds, float Alpha);

    GroupPixels? groupPixels;
    OpenGroup? openGroup;

    /// <summary>What follows is put together first and then laid down with one opacity, until the next <see cref="Leave"/>.</summary>
    public void EnterGroup(float alpha, float x, float y, float width, float height)
    {
        Push();
        alpha *= at.Alpha;
        at.Alpha = 1;
        at.Confined = true;
        at.Fading |= alpha < 1;
        if (rehearsing)
            return;
        var bounds = Bounds(x, y, width, height);
        // Groups within a group are mostly small, and are left to Skia.
        if (openGroup == null && canvas is { Surface: not null, Context: null })
        {
            BeginGroup(alpha, SKRectI.Round(SKRect.Intersect(bounds, at.Clip)));
            return;
        }
        at.Saves++;
        SaveLayer(alpha, bounds);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void BeginGroup(float alpha, SKRect bounds)
    {
        if (groupPixels?.Image.Width != View.PixelWidth || groupPixels.Image.Height != View.PixelHeight)
        {
            groupPixels?.Dispose();
            groupPixels = new(View.PixelWidth, View.PixelHeight);
        }
        openGroup = new(depth, canvas, bounds, alpha);
        canvas = groupPixels.Canvas;
        isSet = false;
        canvas.RestoreToCount(1);
        canvas.Save();
        canvas.ClipRect(bounds);
        canvas.Clear();
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void EndGroup(OpenGroup group)
    {
        openGroup = null;
        canvas = group.Target;
        isSet = false;
        Set(Matrix3x2.Identity);
        paint.ColorF = new(0, 0, 0, group.Alpha);
        canvas.Save();
        canvas.ClipRect(group.Bounds);
        WideRegisters.Clear();
        canvas.DrawImage(groupPixels!.Image, 0, 0, SKSamplingOptions.Default, paint);
        canvas.Restore();
    }
}
