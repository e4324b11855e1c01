/*
 * Draws laid-out text onto the canvas, shadow first and letters over it. Write passes the area and
 * look of each run to Note, sets the transform, and hands the runs to Glyphs, which applies the
 * current alpha and grey. The ink paint is shared between calls, so a filter set on it is taken
 * off again before it is disposed.
 */
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Brindlex.Engine;

public sealed partial class Painter
{
    readonly SKPaint ink = new() { IsAntialias = true };

    /// <summary>Writes a text with its top left corner at x, y. Tags keep their colours but fade with the rest.</summary>
    public void Write(TextLayout text, float x, float y, Color color, in Shade shadow = default) =>
        Write(text, x, y, color, shadow, null);

    internal void Write(TextLayout text, float x, float y, Color color, in Shade shadow, SKPaint? gradient)
    {
        if (rehearsing || at.Alpha <= 0 || color.A <= 0)
            return;
        foreach (var run in text.Runs)
        {
            var area = run.Glyphs.Bounds;
            var look = HashCode.Combine(run.Glyphs.UniqueId, run.Color, color, shadow, gradient);
            // The shadow's larger offset plus one and a half times its blur: offsets of 2 and 4
            // with a blur of 6 widen the area by 13 on each side.
            var reach = shadow.Color.A > 0 ? Math.Max(Math.Abs(shadow.X), Math.Abs(shadow.Y)) + shadow.Blur * 1.5f : 0;
            area.Inflate(reach, reach);
            Note(x + area.Left, y + area.Top, area.Width, area.Height, look);
        }
        // The offset applies before the current transform, so x and y are measured in the current
        // space.
        Set(System.Numerics.Matrix3x2.CreateTranslation(x, y) * at.Space);
        if (shadow.Color.A > 0)
        {
            using var blur = shadow.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shadow.Blur / 2) : null;
            ink.MaskFilter = blur;
            foreach (var run in text.Runs)
                Glyphs(run.Glyphs, shadow.X, shadow.Y, shadow.Color.Fade(color.A), ink);
            ink.MaskFilter = null;
        }
        // A run with a colour of its own ignores the gradient.
        foreach (var run in text.Runs)
            Glyphs(run.Glyphs, 0, 0, run.Color?.Fade(color.A) ?? color, run.Color == null ? gradient ?? ink : ink);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Glyphs(SKTextBlob glyphs, float x, float y, Color color, SKPaint with)
    {
        with.ColorF = color.Fade(at.Alpha).Skia;
        using var grey = ColorEffects.Filter(Color.White, at.Grey, 0, Color.Black, Color.Black);
        if (grey != null)
            with.ColorFilter = grey;
        WideRegisters.Clear();
        canvas.DrawText(glyphs, x, y, with);
        if (grey != null)
            with.ColorFilter = null;
    }
}
