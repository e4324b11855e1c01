/*
 * Paints one skin onto a canvas in a fixed order: glow and shadow, lip, fill, layers, inner
 * shades, stroke, and last the mask that cuts it all. Draw builds two paths, the whole solid and
 * its front face, and hands them with one shared paint to the helpers, so a helper that sets a
 * shader or blur must clear it again. Layers are skins themselves and come back into Draw,
 * directly or by way of a small surface. Pictures are borrowed from Pictures for the length of a
 * single draw and end up in Stretch, whole or as nine slices.
 */
using SkiaSharp;

namespace Brindlex.Engine;

/// <summary>Draws a skin with all its parts, back to front. Slow and exact: the result is kept.</summary>
static class SkinArtist
{
    /// <summary>
    /// The rectangle starts at 0, 0 in the canvas's present units, and shades and strokes may reach
    /// beyond it. Without a mask, the scale set for Mirror is still on the canvas on return, so a
    /// caller that goes on drawing needs its own Save and Restore around this.
    /// </summary>
    public static void Draw(SKCanvas canvas, Skin skin, float width, float height)
    {
        // The mask works on finished pixels, so everything up to the stamp below is gathered in a
        // layer of its own.
        if (skin.Mask != null)
            canvas.SaveLayer();
        if (skin.Mirror)
            canvas.Scale(-1, 1, width / 2, 0);
        WideRegisters.Clear();
        using var paint = new SKPaint { IsAntialias = true };
        using var solid = Shape(skin, width, height, skin.Drop, 0);
        // The face ends above the solid by the lip's depth. With a height of 50, a drop of 2 and a
        // lip of 6, the solid runs from 2 to 50 and the face from 2 to 44, which leaves 6 units of
        // lip in view.
        using var face = skin.Lip.Depth > 0 ? Shape(skin, width, height, skin.Drop, skin.Lip.Depth) : new SKPath(solid);

        // Shadows must not show through a body that is partly transparent, and need no cut under one that is not.
        var cut = skin.Lip.Depth <= 0 && skin.Fill is not { Opaque: true };
        Outside(canvas, solid, skin.Glow, cut, paint);
        Outside(canvas, solid, skin.Shadow, cut, paint);
        if (skin.Lip.Depth > 0)
        {
            // The whole solid is filled, not just the strip below, so the lip also shows beside
            // the face's rounded lower corners.
            paint.ColorF = skin.Lip.Color.Skia;
            canvas.DrawPath(solid, paint);
        }
        if (skin.Fill is { PicturePath: { } picture } fill)
            DrawPicture(canvas, face, picture, fill);
        else if (skin.Fill != null)
        {
            skin.Fill.Apply(paint, face.Bounds);
            if (skin.Fill.RunsDown)
                RepeatStrip(canvas, paint);
            WideRegisters.Clear();
            canvas.DrawPath(face, paint);
            // The steps that follow set only a colour, which a shader left in the paint would
            // override.
            paint.Shader = null;
            paint.IsDither = false;
        }
        if (skin.Layers != null)
            DrawLayers(canvas, face, skin.Layers);
        Inside(canvas, face, skin.Inner, paint);
        Inside(canvas, face, skin.Highlight, paint);
        if (skin.Stroke.Width > 0)
            DrawStroke(canvas, face, skin, paint);

        if (skin.Mask is not { } mask)
            return;
        // DstIn keeps what is already there in proportion to the stamp's opacity. The first
        // Restore cuts the body's layer by the mask, the second lays the result on the canvas.
        // Shadow and glow are in that layer too, so the mask cuts them as well.
        using var stamp = new SKPaint { BlendMode = SKBlendMode.DstIn };
        canvas.SaveLayer(stamp);
        using var shape = Pictures.Use(mask);
        Place(canvas, shape, SKRect.Create(width, height), Fit.Stretch);
        canvas.Restore();
        canvas.Restore();
    }

    /// <summary>Has the paint repeat one strip of its gradient, which is the same all across: copying is twenty times as fast as shading.</summary>
    static void RepeatStrip(SKCanvas canvas, SKPaint paint)
    {
        const int ditherWidth = 8;
        var space = canvas.TotalMatrix;
        // The strip begins at device row 0, so it must reach down to the last row that can be
        // seen; otherwise the gradient would start again within the shape.
        var rows = canvas.DeviceClipBounds.Bottom;
        if (rows <= 0 || !space.TryInvert(out var back))
            return;
        using var surface = SKSurface.Create(
            new SKImageInfo(ditherWidth, rows, SKColorType.Bgra8888, SKAlphaType.Premul)
        );
        // Under the same matrix the gradient falls on the same rows as on the canvas. The inverse
        // given to the shader then cancels that matrix, so one pixel of the strip meets one device
        // pixel.
        surface.Canvas.SetMatrix(in space);
        surface.Canvas.DrawPaint(paint);
        using var strip = surface.Snapshot();
        using var repeated = strip.ToShader(
            SKShaderTileMode.Repeat,
            SKShaderTileMode.Repeat,
            SKSamplingOptions.Default,
            back
        );
        paint.Shader = repeated;
        // Any dithering is already in the strip's pixels.
        paint.IsDither = false;
    }

    static void DrawLayers(SKCanvas canvas, SKPath shape, Layers layers)
    {
        canvas.Save();
        canvas.ClipPath(shape, antialias: !shape.IsRect);
        foreach (var layer in layers.All)
        {
            using var fade = new SKPaint { ColorF = new(0, 0, 0, layer.Alpha) };
            // A faded layer is first drawn whole and then faded as one, or its lower parts would
            // show through the upper ones. A soft one needs no layer here, since DrawSoft fades
            // its single image.
            var saves = layer.Alpha < 1 && !layer.Skin.Soft ? canvas.SaveLayer(fade) : canvas.Save();
            canvas.Translate(layer.X, layer.Y);
            canvas.RotateDegrees(layer.Degrees, layer.Width / 2, layer.Height / 2);
            if (layer.Skin.Soft)
                DrawSoft(canvas, layer, fade);
            else
                Draw(canvas, layer.Skin, layer.Width, layer.Height);
            // Going back to the count also undoes the mirroring that Draw may have left behind.
            canvas.RestoreToCount(saves);
        }
        canvas.Restore();
    }

    static void DrawSoft(SKCanvas canvas, Layer layer, SKPaint fade)
    {
        // A quarter of the device pixels for each unit. At 2 pixels a unit this is .5, and a layer
        // of 100 by 40 gets 51 by 21 pixels; the added 1 keeps a tiny one from having none.
        var scale = Math.Abs(canvas.TotalMatrix.ScaleX) / 4;
        var (width, height) = ((int)(layer.Width * scale) + 1, (int)(layer.Height * scale) + 1);
        using var rough = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        rough.Canvas.Scale(width / layer.Width, height / layer.Height);
        // With a margin, since stretching reads the pixels beside those that it shows.
        rough.Canvas.ClipRect(SKRect.Inflate(canvas.LocalClipBounds, 2 / scale, 2 / scale));
        Draw(rough.Canvas, layer.Skin, layer.Width, layer.Height);
        using var image = rough.Snapshot();
        WideRegisters.Clear();
        canvas.DrawImage(
            image,
            SKRect.Create(layer.Width, layer.Height),
            new SKSamplingOptions(SKFilterMode.Linear),
            fade
        );
    }

    /// <summary>
    /// Top and bottom are insets from the rectangle's edges. The path is new each time and belongs
    /// to the caller, who disposes of it.
    /// </summary>
    static SKPath Shape(Skin skin, float width, float height, float top, float bottom, float grow = 0)
    {
        var area = new SKRect(-grow, top - grow, width + grow, height - bottom + grow);
        if (skin.Outline != null)
        {
            using var drawn = SKPath.ParseSvgPathData(skin.Outline);
            // Without a grid the outline is taken to be in the control's own units. It is fitted
            // to the inset area, so a lip or drop squeezes its height but not its width.
            var (gridWidth, gridHeight) = skin.Grid == default ? (width, height) : skin.Grid;
            var placed = new SKPath();
            drawn.Transform(
                SKMatrix.CreateScaleTranslation(area.Width / gridWidth, area.Height / gridHeight, area.Left, area.Top),
                placed
            );
            return placed;
        }
        using var builder = new SKPathBuilder();
        var corners = skin.Radius;
        // Oval is a marker with negative radii, so it must be caught before they are used as
        // lengths.
        if (corners == Corners.Oval)
            builder.AddOval(area);
        else if (corners == default && grow <= 0)
            builder.AddRect(area);
        else
        {
            // One factor for all corners, so that neighbours which together exceed a side shrink alike.
            var a = corners.TopLeft;
            var b = corners.TopRight;
            var c = corners.BottomRight;
            var d = corners.BottomLeft;
            // A pill of 9999 on 200 by 50 gives 50 / 19998 as the smallest ratio, and so radii of
            // 25, half the height. The .001 keeps two square corners from dividing by zero; their
            // ratio becomes huge and the 1 wins.
            var fit = Math.Min(
                1,
                Math.Min(
                    Math.Min(width / Math.Max(a + b, .001f), width / Math.Max(c + d, .001f)),
                    Math.Min(
                        (height - top - bottom) / Math.Max(a + d, .001f),
                        (height - top - bottom) / Math.Max(b + c, .001f)
                    )
                )
            );
            SKPoint Corner(float radius) =>
                radius <= 0 ? default : new(Math.Max(0, radius * fit + grow), Math.Max(0, radius * fit + grow));
            using var round = new SKRoundRect();
            round.SetRectRadii(area, [Corner(a), Corner(b), Corner(c), Corner(d)]);
            builder.AddRoundRect(round);
        }
        return builder.Detach();
    }

    static void Outside(SKCanvas canvas, SKPath shape, Shade shade, bool cut, SKPaint paint)
    {
        if (shade.Color.A <= 0)
            return;
        using var grown = Grow(shape, shade.Spread);
        // Skia takes a standard deviation, which is half of Blur. A Blur of 12 gives 6, and
        // Skin.Overhang leaves room for 18, three deviations.
        using var blur = shade.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shade.Blur / 2) : null;
        canvas.Save();
        // Clipped before the move, so the hole stays under the body while the shade shifts.
        if (cut)
            canvas.ClipPath(shape, SKClipOperation.Difference, antialias: true);
        canvas.Translate(shade.X, shade.Y);
        paint.ColorF = shade.Color.Skia;
        paint.MaskFilter = blur;
        // Told that it is one, Skia blurs only the corners of a rounded rectangle: twelve times as fast.
        using var round = grown.IsRoundRect ? grown.GetRoundRect() : null;
        WideRegisters.Clear();
        if (round != null)
            canvas.DrawRoundRect(round, paint);
        else
            canvas.DrawPath(grown, paint);
        paint.MaskFilter = null;
        canvas.Restore();
    }

    static void Inside(SKCanvas canvas, SKPath shape, Shade shade, SKPaint paint)
    {
        if (shade.Color.A <= 0)
            return;
        using var hole = Grow(shape, -shade.Spread);
        var far = shape.Bounds;
        // The frame's outer edge is blurred too, and must lie far enough away not to lighten the
        // shade inside the shape.
        far.Inflate(Math.Abs(shade.X) + shade.Blur * 2 + 8, Math.Abs(shade.Y) + shade.Blur * 2 + 8);
        // Even-odd filling leaves the inner path empty whichever way it winds.
        using var builder = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        builder.AddRect(far);
        builder.AddPath(hole, shade.X, shade.Y);
        using var around = builder.Detach();
        using var blur = shade.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, shade.Blur / 2) : null;
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        paint.ColorF = shade.Color.Skia;
        paint.MaskFilter = blur;
        WideRegisters.Clear();
        canvas.DrawPath(around, paint);
        paint.MaskFilter = null;
        canvas.Restore();
    }

    static void DrawStroke(SKCanvas canvas, SKPath shape, Skin skin, SKPaint paint)
    {
        // Skia strokes to both sides of a path, so the path is moved to the line's middle. A width
        // of 2 with Out at 0 moves it in by 1, and the line lies wholly inside; with Out at 2 it
        // lies wholly outside.
        using var middle = Grow(shape, skin.Stroke.Out - skin.Stroke.Width / 2);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = skin.Stroke.Width;
        paint.ColorF = skin.Stroke.Color.Skia;
        canvas.DrawPath(middle, paint);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>The same outline, larger or smaller all round; corners stay concentric.</summary>
    static SKPath Grow(SKPath shape, float by)
    {
        // A copy even when nothing changes, since callers dispose of the result and still need the
        // shape.
        if (by == 0)
            return new(shape);
        using var builder = new SKPathBuilder();
        if (shape.IsOval)
        {
            var oval = shape.GetOvalBounds();
            oval.Inflate(by, by);
            builder.AddOval(oval);
            return builder.Detach();
        }
        if (shape.IsRoundRect)
        {
            using var round = shape.GetRoundRect();
            // A radius of 10 shrunk by 4 becomes 6, and never less than 0. Square corners stay
            // square even when the shape grows.
            var radii = Array.ConvertAll(
                round.Radii,
                r => r.X <= 0 ? r : new SKPoint(Math.Max(0, r.X + by), Math.Max(0, r.Y + by))
            );
            var area = round.Rect;
            area.Inflate(by, by);
            using var grown = new SKRoundRect();
            grown.SetRectRadii(area, radii);
            builder.AddRoundRect(grown);
            return builder.Detach();
        }
        if (shape.IsRect)
        {
            var area = shape.GetRect();
            area.Inflate(by, by);
            builder.AddRect(area);
            return builder.Detach();
        }
        // Any other outline is stroked with twice the distance, which reaches that far to either
        // side. Joined to the shape, the band enlarges it; taken away, it shrinks it.
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = Math.Abs(by) * 2,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using var band = pen.GetFillPath(shape);
        return shape.Op(band, by > 0 ? SKPathOp.Union : SKPathOp.Difference);
    }

    static void DrawPicture(SKCanvas canvas, SKPath shape, string path, Brush fill)
    {
        // The size on the device lets Pictures decode a large file smaller for this one use.
        var pixels = canvas.TotalMatrix.MapRect(shape.Bounds);
        // The borders of slices are measured in the picture's own pixels.
        using var source = fill.Borders == null ? Pictures.Use(path, pixels.Width, pixels.Height) : Pictures.Use(path);
        canvas.Save();
        // A layer has no edge of its own that would hold back a picture that covers it.
        if (!shape.IsRect || fill.Fit == Fit.Cover)
            canvas.ClipPath(shape, antialias: !shape.IsRect);
        if (fill.Borders is { } edges)
            DrawSlices(canvas, source, shape.Bounds, edges);
        else
            Place(canvas, source, shape.Bounds, fill.Fit);
        canvas.Restore();
    }

    static void Place(SKCanvas canvas, PictureSource source, SKRect area, Fit fit)
    {
        if (fit == Fit.Stretch)
        {
            Stretch(canvas, source, source.Area, area);
            return;
        }
        var across = area.Width / source.Area.Width;
        var down = area.Height / source.Area.Height;
        // A picture of 200 by 100 in a square of 100 gets a scale of 1 to cover it, reaching 50
        // over on the left and right for the caller's clip to cut. Otherwise it gets .5 and leaves
        // 25 free above and below.
        var scale = fit == Fit.Cover ? Math.Max(across, down) : Math.Min(across, down);
        var (width, height) = (source.Area.Width * scale, source.Area.Height * scale);
        var target = SKRect.Create(area.MidX - width / 2, area.MidY - height / 2, width, height);
        Stretch(canvas, source, source.Area, target);
    }

    static void Stretch(SKCanvas canvas, PictureSource source, SKRect from, SKRect to)
    {
        // Slices without a border, or with no middle left between borders, come here with no size
        // or a negative one.
        if (from.Width <= 0 || from.Height <= 0 || to.Width <= 0 || to.Height <= 0)
            return;
        if (source.Image != null)
        {
            WideRegisters.Clear();
            // Blending two of the smaller copies, instead of taking the nearest, costs thirty times as much.
            canvas.DrawImage(
                source.Image,
                from,
                to,
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest),
                null
            );
            return;
        }
        canvas.Save();
        // A list of strokes is played back whole, so a slice must hold back the rest. The hard
        // edge keeps neighbouring slices from leaving a faint seam.
        if (from != source.Area)
            canvas.ClipRect(to, SKClipOperation.Intersect, antialias: false);
        // The last step applies first: the part's corner goes to the origin, is scaled there, and
        // then moves to its target.
        canvas.Translate(to.Left, to.Top);
        canvas.Scale(to.Width / from.Width, to.Height / from.Height);
        canvas.Translate(-from.Left, -from.Top);
        WideRegisters.Clear();
        canvas.DrawPicture(source.Strokes!, null);
        canvas.Restore();
    }

    static void DrawSlices(SKCanvas canvas, PictureSource source, SKRect area, Edges borders)
    {
        var whole = source.Area;
        // Borders count the same in picture and target, so corners keep their size. With borders
        // of 20, a picture 60 wide on an area of 200 is cut at 20 and 40 and placed at 20 and 180:
        // only the middle stretches, from 20 to 160.
        Span<float> fromX = [whole.Left, whole.Left + borders.Left, whole.Right - borders.Right, whole.Right];
        Span<float> fromY = [whole.Top, whole.Top + borders.Top, whole.Bottom - borders.Bottom, whole.Bottom];
        Span<float> toX = [area.Left, area.Left + borders.Left, area.Right - borders.Right, area.Right];
        Span<float> toY = [area.Top, area.Top + borders.Top, area.Bottom - borders.Bottom, area.Bottom];
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
            Stretch(
                canvas,
                source,
                new(fromX[column], fromY[row], fromX[column + 1], fromY[row + 1]),
                new(toX[column], toY[row], toX[column + 1], toY[row + 1])
            );
    }
}
