using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Brindlex.Engine;

/// <summary>
/// Draws one frame. The walk through the tree enters each object's space (its top left corner at 0, 0, y down,
/// canvas units) and lets it draw; what an object draws it asks for by skin and text, never by shape.
/// </summary>
public sealed partial class Painter
{
    // In square units. Smaller pictures are made too quickly to be worth a frame without them.
    const float LargeBody = 150 * 150;

    struct Level
    {
        public Matrix3x2 Space;
        public SKRect Clip;
        public float Alpha;
        public float Grey;
        public int Saves;

        /// <summary>A hash of the clips and groups around it.</summary>
        public int Within;

        /// <summary>Inside a clip or a group, where nothing can hide the whole picture.</summary>
        public bool Confined;

        /// <summary>Inside a group that is not fully opaque.</summary>
        public bool Fading;
    }

    readonly KeptPictures kept = new();
    readonly SKPaint paint = new() { IsAntialias = true };
    Level[] levels = new Level[32];
    int depth;
    Level at;
    SKCanvas canvas = null!;
    Matrix3x2 set;
    bool isSet,
        realWalk,
        rehearsing;

    // Bodies are counted as they are asked for. Those before the last one that covers the whole picture are not drawn.
    int bodies,
        firstSeen,
        lastDimming;

    internal SKColor Background { get; init; } = SKColors.Black;

    public Viewport View { get; private set; }

    /// <summary>Draw one more frame even if nothing moves: it will be sharper.</summary>
    public bool Unsettled => kept.Unsettled;

    /// <summary>A large body that fades in was left out of the last frame, since its picture was still being made.</summary>
    public bool Incomplete { get; private set; }
    public long KeptBytes => kept.Bytes;

    /// <summary>
    /// Draws a frame. <paramref name="walk"/> is called twice: first a rehearsal, which touches no pixel and finds the pictures that
    /// have to be made, and what is hidden.
    /// </summary>
    /// <param name="sharp">Everything is at rest: make each picture at the very size that it is shown in.</param>
    public void Frame(SKCanvas target, Viewport view, Action<Painter> walk, bool sharp = false)
    {
        canvas = target;
        View = view;
        kept.NextFrame(sharp);
        firstSeen = lastDimming = 0;
        Walk(walk, rehearsal: true);
        kept.MakeMissing();
        do
        {
            canvas.Clear(Background);
            Walk(walk, rehearsal: false);
        } while (kept.MakeMissing());
    }

    void Walk(Action<Painter> walk, bool rehearsal)
    {
        depth = 0;
        isSet = false;
        bodies = 0;
        Marks.Clear();
        Incomplete = false;
        realWalk = !rehearsal;
        rehearsing = rehearsal || firstSeen > 0;
        at = new Level
        {
            Space = new(View.Scale, 0, 0, View.Scale, View.Left, 0),
            Clip = SKRect.Create(View.PixelWidth, View.PixelHeight),
            Alpha = 1,
        };
        walk(this);
    }

    /// <summary>Goes into an object's space. An unscaled one sits on whole pixels, and so does what lies in it.</summary>
    public void Enter(in Matrix3x2 local, float alpha = 1)
    {
        Push();
        at.Space = Snap(local * at.Space);
        at.Alpha *= alpha;
    }

    /// <summary>As above, for an object that is neither turned nor scaled.</summary>
    public void Enter(float x, float y, float alpha = 1)
    {
        Push();
        at.Space = Snap(Matrix3x2.CreateTranslation(x, y) * at.Space);
        at.Alpha *= alpha;
    }

    /// <summary>Hides what lies outside a rectangle until the next <see cref="Leave"/>.</summary>
    public void EnterClip(float x, float y, float width, float height, float radius = 0)
    {
        Push();
        at.Confined = true;
        at.Clip.Intersect(Bounds(x, y, width, height));
        at.Within = HashCode.Combine(at.Within, at.Space, x, y, width, height, radius);
        if (rehearsing)
            return;
        at.Saves++;
        Clip(new(x, y, x + width, y + height), radius);
    }

    /// <summary>Bodies and texts are at least this grey until the next <see cref="Leave"/>.</summary>
    public void Desaturate(float grey) => at.Grey = Math.Max(at.Grey, Math.Min(grey, 1));

    /// <summary>Back to where the last Enter... was called.</summary>
    public void Leave()
    {
        if (at.Saves > 0)
            Restore(at.Saves);
        at = levels[--depth];
    }

    /// <summary>Whether any of a rectangle can be seen; what can't need not be visited.</summary>
    public bool Sees(float x, float y, float width, float height)
    {
        var bounds = Bounds(x, y, width, height);
        return bounds.Left < at.Clip.Right
            && bounds.Right > at.Clip.Left
            && bounds.Top < at.Clip.Bottom
            && bounds.Bottom > at.Clip.Top;
    }

    public void Draw(Skin skin, float width, float height) => Draw(skin, 0, 0, width, height, Effects.None);

    public void Draw(Skin skin, float x, float y, float width, float height) =>
        Draw(skin, x, y, width, height, Effects.None);

    public void Draw(Skin skin, float x, float y, float width, float height, in Effects effects) =>
        Draw(skin, x, y, width, height, effects, passing: false);

    /// <summary>
    /// For what is always moving: it is stretched from the picture of its plain size, and none is made for its scale.
    /// </summary>
    public void DrawPassing(Skin skin, float x, float y, float width, float height) =>
        Draw(skin, x, y, width, height, Effects.None, passing: true);

    /// <summary>Draws nothing: gets a costly body ready in the background, so that the frame it comes into is not held up.</summary>
    public void Prepare(Skin skin, float width, float height)
    {
        if (width > 0 && height > 0)
            kept.Prepare(AtRest(skin, width, height));
    }

    /// <summary>Returns when no picture is being made any more.</summary>
    public void WaitForBackground() => kept.WaitForBackground();

    KeptPictures.Look AtRest(Skin skin, float width, float height) =>
        new(skin, width, height, View.Scale, Color.White, 0, 0, Color.Black, Color.Black);

    void Draw(Skin skin, float x, float y, float width, float height, in Effects effects, bool passing)
    {
        if (at.Alpha <= 0 || width <= 0 || height <= 0 || effects.Amount <= 0)
            return;
        var space = at.Space;
        var across = MathF.Sqrt(space.M11 * space.M11 + space.M12 * space.M12);
        var down = MathF.Sqrt(space.M21 * space.M21 + space.M22 * space.M22);
        var scale = Math.Max(across, down);
        if (scale <= 0)
            return;
        bodies++;
        if (realWalk)
            rehearsing = bodies < firstSeen;
        else if (effects.Amount >= 1 && Covers(x, y, width, height))
        {
            if (skin.CoversAll && at.Alpha >= 1 && effects.Tint.A >= 1)
                firstSeen = bodies;
            else if (skin.PlainColor is { A: > .5f })
                lastDimming = bodies;
        }
        if (skin.PlainColor is { } plain && effects == Effects.None && at.Grey == 0)
        {
            if (!rehearsing)
                Fill(x, y, width, height, plain);
            return;
        }
        // Turning leaves rounding errors in the scale, and each would ask for a picture of its own.
        if (passing || MathF.Abs(scale - View.Scale) < .001f)
            scale = View.Scale;
        var rest = AtRest(skin, width, height);
        var look = rest with
        {
            Scale = scale,
            Tint = effects.Tint,
            Grey = Math.Max(effects.Grey, at.Grey),
            Screen = effects.Screen,
            Silhouette = effects.Silhouette,
            Shape = effects.Shape,
        };
        if (width * height >= LargeBody)
        {
            var inSight = Sees(x, y, width, height);
            // What lies beside a screen that fades in waits until the fade is over: the cores are needed for the rest.
            if (!inSight && at.Fading)
                return;
            if ((at.Fading || at.Alpha < 1 || !inSight) && kept.LeaveOut(look, rest))
            {
                Incomplete |= inSight && !rehearsing;
                return;
            }
        }
        if (kept.Find(look, rest, out var exact) is not { Image: { } image } body || rehearsing)
            return;

        var size = 1 / body.Look.Scale;
        var smooth = space.M12 == 0 || bodies >= lastDimming;
        Note(
            x + body.Left * size,
            y + body.Top * size,
            image.Width * size,
            image.Height * size,
            HashCode.Combine(image.UniqueId, effects, smooth)
        );
        var cut = effects.Amount < 1;
        if (cut)
            ClipAmount(x, y, width, height, effects);
        var shines = effects.Shine is > 0 and < 1;
        if (shines)
            SaveLayer(1, Bounds(x - 64, y - 64, width + 128, height + 128));

        using var filter = exact
            ? null
            : ColorEffects.Filter(look.Tint, look.Grey, look.Silhouette, look.Shape, look.Screen);
        if (exact && !passing && space.M12 == 0 && space.M21 == 0 && space.M11 == space.M22 && space.M11 > 0)
        {
            var left = (int)MathF.Round(x * scale + space.M31) + body.Left;
            var top = (int)MathF.Round(y * scale + space.M32) + body.Top;
            if (
                left < at.Clip.Right
                && top < at.Clip.Bottom
                && left + image.Width > at.Clip.Left
                && top + image.Height > at.Clip.Top
            )
            {
                Set(Matrix3x2.Identity);
                Copy(image, left, top);
            }
        }
        else
        {
            Set(
                Matrix3x2.CreateScale(size)
                    * Matrix3x2.CreateTranslation(x + body.Left * size, y + body.Top * size)
                    * space
            );
            // Smoothing doubles the cost of a turned picture, and is not seen behind a dimming.
            Stretch(image, filter, smooth);
        }
        if (shines)
            Shine(x, y, width, height, effects.Shine);
        if (shines)
            Restore(1);
        if (cut)
            Restore(1);
    }

    bool Covers(float x, float y, float width, float height)
    {
        if (at is not { Confined: false, Space: { M12: 0, M21: 0 } })
            return false;
        var bounds = Bounds(x, y, width, height);
        return bounds is { Left: <= 0, Top: <= 0 }
            && bounds.Right >= View.PixelWidth
            && bounds.Bottom >= View.PixelHeight;
    }

    void Push()
    {
        if (depth == levels.Length)
            Array.Resize(ref levels, depth * 2);
        levels[depth++] = at;
        at.Saves = 0;
    }

    Matrix3x2 Snap(Matrix3x2 space)
    {
        if (
            space.M12 != 0
            || space.M21 != 0
            || MathF.Abs(space.M11 - View.Scale) > .0001f
            || MathF.Abs(space.M22 - View.Scale) > .0001f
        )
            return space;
        return new(View.Scale, 0, 0, View.Scale, MathF.Round(space.M31), MathF.Round(space.M32));
    }

    SKRect Bounds(float x, float y, float width, float height)
    {
        var space = at.Space;
        var middleX = (x + width / 2) * space.M11 + (y + height / 2) * space.M21 + space.M31;
        var middleY = (x + width / 2) * space.M12 + (y + height / 2) * space.M22 + space.M32;
        var halfWidth = (MathF.Abs(width * space.M11) + MathF.Abs(height * space.M21)) / 2;
        var halfHeight = (MathF.Abs(width * space.M12) + MathF.Abs(height * space.M22)) / 2;
        return new(middleX - halfWidth, middleY - halfHeight, middleX + halfWidth, middleY + halfHeight);
    }

    // The calls into Skia stand alone and are never inlined, so that nothing fills the wide registers again once they are cleared.

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Set(in Matrix3x2 space)
    {
        if (isSet && set == space)
            return;
        var matrix = new SKMatrix(space.M11, space.M21, space.M31, space.M12, space.M22, space.M32, 0, 0, 1);
        canvas.SetMatrix(in matrix);
        set = space;
        isSet = true;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Copy(SKImage image, int left, int top)
    {
        WideRegisters.Clear();
        if (at.Alpha >= 1)
        {
            canvas.DrawImage(image, left, top, SKSamplingOptions.Default, null);
            return;
        }
        paint.ColorF = new(0, 0, 0, at.Alpha);
        canvas.DrawImage(image, left, top, SKSamplingOptions.Default, paint);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Fill(float x, float y, float width, float height, Color color)
    {
        Note(x, y, width, height, color.GetHashCode());
        Set(at.Space);
        paint.ColorF = color.Fade(at.Alpha).Skia;
        WideRegisters.Clear();
        canvas.DrawRect(x, y, width, height, paint);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Stretch(SKImage image, SKColorFilter? filter, bool smooth)
    {
        paint.ColorF = new(0, 0, 0, at.Alpha);
        paint.ColorFilter = filter;
        WideRegisters.Clear();
        canvas.DrawImage(
            image,
            0,
            0,
            new SKSamplingOptions(smooth ? SKFilterMode.Linear : SKFilterMode.Nearest),
            paint
        );
        paint.ColorFilter = null;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void SaveLayer(float alpha, SKRect pixels)
    {
        Set(Matrix3x2.Identity);
        paint.ColorF = new(0, 0, 0, alpha);
        canvas.SaveLayer(pixels, paint);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Clip(SKRect area, float radius)
    {
        canvas.Save();
        Set(at.Space);
        if (radius <= 0)
        {
            canvas.ClipRect(area);
            return;
        }
        using var round = new SKRoundRect(area, radius);
        canvas.ClipRoundRect(round, SKClipOperation.Intersect, antialias: true);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void ClipAmount(float x, float y, float width, float height, in Effects effects)
    {
        canvas.Save();
        Set(at.Space);
        var part = effects.Amount;
        var hidden = 1 - effects.Amount;
        // What hangs over the rectangle, a shadow for one, is cut on the growing side only.
        const float over = 100;
        var whole = new SKRect(x - over, y - over, x + width + over, y + height + over);
        if (effects.Growth != Growth.Radial)
        {
            canvas.ClipRect(
                effects.Growth switch
                {
                    Growth.Right => whole with { Right = x + width * part },
                    Growth.Left => whole with { Left = x + width * hidden },
                    Growth.Up => whole with { Top = y + height * hidden },
                    _ => whole with { Bottom = y + height * part },
                }
            );
            return;
        }
        using var builder = new SKPathBuilder();
        builder.MoveTo(whole.MidX, whole.MidY);
        builder.ArcTo(
            SKRect.Create(whole.MidX - whole.Width, whole.MidY - whole.Height, whole.Width * 2, whole.Height * 2),
            -90,
            360 * part,
            false
        );
        builder.Close();
        using var wedge = builder.Detach();
        canvas.ClipPath(wedge, SKClipOperation.Intersect, antialias: true);
    }

    /// <summary>A slanted band of light over what the current layer holds.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    void Shine(float x, float y, float width, float height, float place)
    {
        Set(at.Space);
        var band = Math.Max(height, width * .4f) * .6f;
        var middle = x - band + (width + band * 2) * place;
        using var light = SKShader.CreateLinearGradient(
            new(middle - band / 2, y),
            new(middle + band / 2, y + band * .35f),
            [SKColors.Transparent, SKColors.White.WithAlpha(150), SKColors.Transparent],
            SKShaderTileMode.Clamp
        );
        using var stroke = new SKPaint { Shader = light, BlendMode = SKBlendMode.SrcATop };
        WideRegisters.Clear();
        canvas.DrawRect(x, y, width, height, stroke);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    void Restore(int saves)
    {
        WideRegisters.Clear();
        for (; saves > 0; saves--)
            canvas.Restore();
        isSet = false;
    }
}
