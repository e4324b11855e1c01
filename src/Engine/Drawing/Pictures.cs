using System.Collections.Concurrent;
using SkiaSharp;

namespace Brindlex.Engine;

/// <summary>
/// The shipped pictures as they were authored, by path below images or images/icons and without an ending: icons
/// decoded, vector art as a ready list of strokes. Safe to use from any thread.
/// </summary>
public static class Pictures
{
    static readonly string[] endings = [".skp", ".webp", ".png", ".jpg"];
    static readonly ConcurrentDictionary<string, PictureSource> sources = new();

    // Skia's own store, mostly of the smaller copies by which it scales a picture down; left alone it fills 32 MB.
    static Pictures() => SKGraphics.SetResourceCacheTotalByteLimit(6 << 20);

    /// <summary>Width and height in the picture's own units.</summary>
    public static (float Width, float Height) Size(string path)
    {
        var area = SourceOf(path).Area;
        return (area.Width, area.Height);
    }

    public static bool Exists(string path) => sources.ContainsKey(path) || File(path) != null;

    /// <summary>Makes a picture that did not ship known under a path, such as a downloaded photograph. False if it is none.</summary>
    public static bool Add(string path, ReadOnlySpan<byte> encoded)
    {
        if (Pixels(encoded) is not { } image)
            return false;
        Add(path, image);
        return true;
    }

    internal static void Add(string path, SKImage image) => sources[path] = new(image);

    /// <summary>As <see cref="Add"/>, but only its header is read until it is first shown. False also for one too large to show.</summary>
    public static bool AddUndecoded(string path, byte[] encoded)
    {
        const int LongestSide = 4096;
        using var data = SKData.CreateCopy(encoded);
        using var header = SKCodec.Create(data);
        if (header?.Info is not { Width: <= LongestSide, Height: <= LongestSide })
            return false;
        sources[path] = new(() => (SKObject?)Pixels(encoded) ?? Placeholder())
        {
            Encoded = (encoded, header.Info.Size),
        };
        return true;
    }

    /// <summary>Now, on this thread, instead of when it is first drawn.</summary>
    public static void Decode(string path) => Use(path).Dispose();

    /// <summary>The size in pixels of a file in any format that can be shown, without decoding it; 0 by 0 if it is no picture.</summary>
    public static (int Width, int Height) SizeOfFile(string file)
    {
        using var codec = SKCodec.Create(file);
        return codec == null ? default : (codec.Info.Width, codec.Info.Height);
    }

    public static void Forget(string path) => sources.TryRemove(path, out _);

    /// <summary>Decoded, and kept so until it is disposed of.</summary>
    internal static PictureSource Use(string path) => SourceOf(path).Use();

    /// <summary>
    /// As <see cref="Use(string)"/>, for one that is to cover no more than so many pixels. A much larger one is decoded
    /// at that size, for this use alone: filling its many megabytes would take longer than the drawing.
    /// </summary>
    internal static PictureSource Use(string path, float width, float height)
    {
        var source = SourceOf(path);
        if (
            source is not { Image: null, Encoded: var (encoded, size) }
            || size.Width * size.Height <= PictureSource.LargePixels
        )
            return source.Use();
        var scale = Math.Max(width / size.Width, height / size.Height);
        return scale < .75f && Pixels(encoded, scale) is { } small ? PictureSource.ForOneUse(small) : source.Use();
    }

    /// <summary>Lets go of the decoded pictures that nothing has been drawn from for a while.</summary>
    internal static void Sweep(long now)
    {
        foreach (var (_, source) in sources)
            source.ReleaseIfUnused(now);
    }

    static PictureSource SourceOf(string path) => sources.GetOrAdd(path, static path => new(() => Load(path)));

    static string? File(string path)
    {
        foreach (var ending in endings)
            if ((Shipped.Find("images/" + path + ending) ?? Shipped.Find("images/icons/" + path + ending)) is { } file)
                return file;
        return null;
    }

    /// <param name="scale">Not every format can be decoded smaller.</param>
    static SKImage? Pixels(ReadOnlySpan<byte> encoded, float scale = 1)
    {
        using var data = SKData.CreateCopy(encoded);
        using var codec = SKCodec.Create(data);
        if (codec == null)
            return null;
        // Our pictures name sRGB as their profile, and converting from it takes several times as long as decoding.
        var alpha = codec.Info.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul;
        var size = codec.GetScaledDimensions(scale);
        var info = new SKImageInfo(size.Width, size.Height, SKColorType.Bgra8888, alpha);
        using var bitmap = SKBitmap.Decode(codec, info);
        if (bitmap == null)
            return null;
        // An immutable bitmap hands its pixels over; every other way to an image copies them.
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    static SKObject Load(string path)
    {
        if (File(path) is { } file)
        {
            using var data = SKData.Create(file);
            if (file.EndsWith(".skp") && SKPicture.Deserialize(data) is { } strokes)
                return strokes;
            if (Pixels(data.AsSpan()) is { } image)
                return image;
        }
        Log.WarnOnce($"There is no picture \"{path}\".");
        return Placeholder();
    }

    /// <summary>A magenta chequerboard, so that a missing picture is noticed.</summary>
    static SKPicture Placeholder()
    {
        var area = SKRect.Create(96, 96);
        using var recorder = new SKPictureRecorder();
        using var paint = new SKPaint();
        var canvas = recorder.BeginRecording(area);
        paint.Color = SKColors.Magenta;
        canvas.DrawRect(area, paint);
        paint.Color = SKColors.Black;
        for (var i = 0; i < 8; i++)
            canvas.DrawRect(i % 4 * 24, i / 4 * 48 + i % 2 * 24, 24, 24, paint);
        return recorder.EndRecording();
    }
}
