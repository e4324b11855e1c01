using System.Diagnostics;
using SkiaSharp;

namespace Brindlex.Engine;

/// <summary>
/// One authored picture, decoded only while it is wanted. What is on the screen is copied from <see cref="KeptPictures"/>,
/// so the source is needed again only for another size or tint. Each <see cref="Use"/> ends with <see cref="Dispose"/>.
/// </summary>
sealed class PictureSource : IDisposable
{
    // An icon soon comes again in another size. A backdrop seldom does, and is as large as forty of them.
    const int KeepSeconds = 20,
        KeepSecondsIfLarge = 1;
    public const int LargePixels = 512 * 512;

    readonly Lock gate = new();
    readonly Func<SKObject>? decode;
    SKObject? content;
    SKRect? area;
    bool forOneUse;
    int users;
    long lastUsed;

    /// <param name="decode">Gives a new image or list of strokes each time.</param>
    public PictureSource(Func<SKObject> decode) => this.decode = decode;

    /// <summary>One that cannot be had again, and so is never released.</summary>
    public PictureSource(SKImage image) => content = image;

    /// <summary>The file and its size in pixels, where they are at hand.</summary>
    public (byte[] Bytes, SKSizeI Size)? Encoded { get; init; }

    public SKImage? Image => content as SKImage;
    public SKPicture? Strokes => content as SKPicture;

    public SKRect Area
    {
        get
        {
            lock (gate)
            {
                if (area == null)
                    Use().Dispose();
                return area!.Value;
            }
        }
    }

    public static PictureSource ForOneUse(SKImage image) => new PictureSource(image) { forOneUse = true }.Use();

    public PictureSource Use()
    {
        lock (gate)
        {
            content ??= decode!();
            area ??= Strokes?.CullRect ?? SKRect.Create(Image!.Width, Image.Height);
            users++;
            return this;
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            users--;
            if (forOneUse)
                content!.Dispose();
            lastUsed = Stopwatch.GetTimestamp();
        }
    }

    public void ReleaseIfUnused(long now)
    {
        // A frame must not wait for another thread's decoding.
        if (decode == null || content == null || !gate.TryEnter())
            return;
        var seconds = Image?.Width * Image?.Height > LargePixels ? KeepSecondsIfLarge : KeepSeconds;
        if (users == 0 && Stopwatch.GetElapsedTime(lastUsed, now).TotalSeconds >= seconds)
        {
            content?.Dispose();
            content = null;
        }
        gate.Exit();
    }
}
