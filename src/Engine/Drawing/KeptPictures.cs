using System.Diagnostics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Brindlex.Engine;

/// <summary>
/// Bodies drawn once and copied from then on. All that look alike share one. What a frame lacks is noted while the
/// frame is drawn, then made on all cores together.
/// </summary>
sealed class KeptPictures
{
    // A screen that is left for half a minute, as the board is for a clue, comes back without a hitch if there is room to keep it.
    const int KeepSeconds = 60;
    const long Room = 24 << 20;

    internal sealed class Kept(in Look look)
    {
        public readonly Look Look = look;
        public SKSurface? Blank;
        public SKImage? Image;
        public int Left,
            Top;
        public long LastUsed;
        public Task? Preparing;
    }

    /// <summary>All that decides how a body looks in pixels.</summary>
    internal readonly record struct Look(
        Skin Skin,
        float Width,
        float Height,
        float Scale,
        Color Tint,
        float Grey,
        float Silhouette,
        Color Shape,
        Color Screen
    )
    {
        public bool IsOpaque => Skin.CoversAll && Skin.Overhang == default;
    }

    /// <summary>Skins are nearly always the same objects, which is quicker to see than that their values are.</summary>
    sealed class SameSkin : IEqualityComparer<Look>
    {
        public bool Equals(Look a, Look b) =>
            ReferenceEquals(a.Skin, b.Skin)
            && a.Width == b.Width
            && a.Height == b.Height
            && a.Scale == b.Scale
            && a.Grey == b.Grey
            && a.Silhouette == b.Silhouette
            && a.Tint == b.Tint
            && a.Shape == b.Shape
            && a.Screen == b.Screen;

        public int GetHashCode(Look look) =>
            HashCode.Combine(
                RuntimeHelpers.GetHashCode(look.Skin),
                look.Width,
                look.Height,
                look.Scale,
                look.Grey,
                look.Silhouette,
                look.Tint.R,
                look.Tint.B
            );
    }

    readonly Dictionary<Look, Kept> quick = new(new SameSkin());
    readonly Dictionary<Look, Kept> all = [];
    readonly List<Kept> missing = [],
        unused = [];
    readonly (int Hash, int Since, int Last)[] asked = new (int, int, int)[1024];
    long now = Stopwatch.GetTimestamp(),
        lastFrame,
        lastSweep;
    int frame = 1;
    bool atRest;

    public long Bytes { get; private set; }

    /// <summary>Something is shown from a picture of another size because it was still changing; one more frame will sharpen it.</summary>
    public bool Unsettled { get; private set; }

    public void NextFrame(bool atRest)
    {
        this.atRest = atRest;
        frame++;
        lastFrame = now;
        now = Stopwatch.GetTimestamp();
        Unsettled = false;
        var secondPassed = Stopwatch.GetElapsedTime(lastSweep, now).TotalSeconds > 1;
        if (secondPassed || Bytes > Room)
            DropUnused();
        if (!secondPassed)
            return;
        lastSweep = now;
        Pictures.Sweep(now);
        // Every scene makes new skins that equal the last one's, and so find the same pictures: the old ones would pile up here.
        if (quick.Count > all.Count * 3)
            quick.Clear();
    }

    /// <summary>
    /// The kept picture for a look, or null when it is about to be made. While a look changes from frame to frame, and until its own
    /// picture has been made in the background, the one of its <paramref name="rest"/> is given, for the caller to adapt;
    /// <paramref name="exact"/> tells which it is.
    /// </summary>
    public Kept? Find(in Look look, in Look rest, out bool exact)
    {
        exact = true;
        if (quick.TryGetValue(look, out var kept) && kept.Preparing is not { IsCompleted: false })
            return Use(kept);
        if (atRest || look.Equals(rest))
            return Add(look);
        if (IsNewWithEffects(look, rest))
        {
            Prepare(rest);
            return Add(look);
        }
        if (kept != null || Steady(look) || all.ContainsKey(look))
        {
            kept = Prepare(look);
            if (kept.Preparing is not { IsCompleted: false })
                return Use(kept);
        }
        Unsettled = true;
        exact = false;
        return quick.TryGetValue(rest, out kept) ? Use(kept) : Add(rest);
    }

    /// <summary>For a body that a frame can do without: true, while its picture is made on another thread, if there is none yet.</summary>
    public bool LeaveOut(in Look look, in Look rest)
    {
        if (atRest || quick.TryGetValue(look, out var kept) && kept.Preparing is not { IsCompleted: false })
            return false;
        if (IsNewWithEffects(look, rest))
            Prepare(look);
        if (Prepare(rest).Preparing is not { IsCompleted: false })
            return false;
        Unsettled = true;
        return true;
    }

    /// <summary>Has a picture made on another thread, for a later frame. It is kept for as long as this is asked.</summary>
    public Kept Prepare(in Look look)
    {
        if (!quick.TryGetValue(look, out var kept))
        {
            if (!all.TryGetValue(look, out kept))
                all[look] = kept = StartPreparing(Reserve(look));
            quick[look] = kept;
        }
        kept.LastUsed = now;
        return kept;
    }

    // What first appears grey or tinted mostly stays so, and adapting its rest in each frame is slow.
    bool IsNewWithEffects(in Look look, in Look rest) =>
        look.Scale == rest.Scale && !quick.ContainsKey(rest) && !all.ContainsKey(rest);

    public void WaitForBackground()
    {
        foreach (var kept in all.Values)
            FinishPreparing(kept);
    }

    static Kept StartPreparing(Kept kept)
    {
        kept.Preparing = Task.Run(() => Make(kept));
        return kept;
    }

    void FinishPreparing(Kept kept)
    {
        if (kept.Preparing is not { } task)
            return;
        kept.Preparing = null;
        task.GetAwaiter().GetResult();
        Bytes += Size(kept);
    }

    Kept? Use(Kept kept)
    {
        FinishPreparing(kept);
        kept.LastUsed = now;
        return kept.Image == null ? null : kept;
    }

    Kept? Add(in Look look)
    {
        if (!all.TryGetValue(look, out var kept))
        {
            all[look] = kept = Reserve(look);
            missing.Add(kept);
        }
        quick[look] = kept;
        return Use(kept);
    }

    /// <summary>
    /// Whether the look has been asked for in more consecutive frames than lie between two steps of idle motion. A
    /// clash of hashes only costs a little sharpness for a while.
    /// </summary>
    bool Steady(in Look look)
    {
        var hash = quick.Comparer.GetHashCode(look);
        ref var slot = ref asked[hash & 1023];
        if (slot.Hash != hash || slot.Last < frame - 1)
            slot = (hash, frame, frame);
        slot.Last = frame;
        return slot.Since <= frame - 4;
    }

    /// <summary>True if something was missing: then the frame has to be drawn again.</summary>
    public bool MakeMissing()
    {
        if (missing.Count == 0)
            return false;
        if (missing.Count == 1)
            MakeQuickly(missing[0]);
        else
            Parallel.ForEach(missing, MakeQuickly);
        foreach (var kept in missing)
            Bytes += Size(kept);
        missing.Clear();
        return true;
    }

    static long Size(Kept kept) => kept.Image == null ? 0 : kept.Image.Width * kept.Image.Height * 4L;

    // On the drawing thread: the C library keeps a heap for each thread, and pictures spread over many of them hold far more memory.
    static Kept Reserve(in Look look)
    {
        var over = look.Skin.Overhang;
        var scale = look.Scale;
        var left = -(int)MathF.Ceiling(over.Left * scale);
        var top = -(int)MathF.Ceiling(over.Top * scale);
        var width = (int)MathF.Ceiling((look.Width + over.Right) * scale) - left;
        var height = (int)MathF.Ceiling((look.Height + over.Bottom) * scale) - top;
        // The byte order of a window's own surface: copying needs no conversion.
        var info = new SKImageInfo(
            Math.Max(1, width),
            Math.Max(1, height),
            SKColorType.Bgra8888,
            look.IsOpaque ? SKAlphaType.Opaque : SKAlphaType.Premul
        );
        return new(look)
        {
            Left = left,
            Top = top,
            Blank = SKSurface.Create(info),
        };
    }

    /// <summary>For a picture that a frame waits for: a large one is made in bands, on several cores.</summary>
    static void MakeQuickly(Kept kept)
    {
        const int bands = 4,
            leastPixels = 400 * 400;
        using var pixels = kept.Blank!.PeekPixels();
        if (kept.Look.Skin.Soft || pixels.Width * pixels.Height < leastPixels)
        {
            Make(kept);
            return;
        }
        var rows = (pixels.Height + bands - 1) / bands;
        Parallel.For(
            0,
            bands,
            band =>
            {
                using var shared = SKSurface.Create(pixels);
                shared.Canvas.ClipRect(SKRect.Create(0, band * rows, pixels.Width, rows));
                Paint(shared.Canvas, kept, kept.Look);
            }
        );
        using var surface = kept.Blank;
        kept.Blank = null;
        kept.Image = surface.Snapshot();
    }

    static void Make(Kept kept)
    {
        var look = kept.Look;
        using var surface = kept.Blank!;
        kept.Blank = null;
        var canvas = surface.Canvas;
        if (look.Skin.Soft)
        {
            var size = canvas.DeviceClipBounds;
            var small = new SKImageInfo(
                (size.Width + 3) / 4 + 1,
                (size.Height + 3) / 4 + 1,
                SKColorType.Bgra8888,
                SKAlphaType.Premul
            );
            using var rough = SKSurface.Create(small);
            rough.Canvas.Scale(.25f);
            Paint(rough.Canvas, kept, look);
            using var image = rough.Snapshot();
            canvas.Scale(4);
            WideRegisters.Clear();
            canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), null);
        }
        else
            Paint(canvas, kept, look);
        kept.Image = surface.Snapshot();
    }

    static void Paint(SKCanvas canvas, Kept kept, in Look look)
    {
        using var filter = ColorEffects.Filter(look.Tint, look.Grey, look.Silhouette, look.Shape, look.Screen);
        using var paint = new SKPaint { ColorFilter = filter };
        if (filter != null)
            canvas.SaveLayer(paint);
        canvas.Translate(-kept.Left, -kept.Top);
        if (look.IsOpaque)
            canvas.Scale(ToWholePixels(look.Width, look.Scale), ToWholePixels(look.Height, look.Scale));
        else
            canvas.Scale(look.Scale);
        SkinArtist.Draw(canvas, look.Skin, look.Width, look.Height);
        if (filter != null)
            canvas.Restore();
    }

    // The half covered pixels at the edge of an opaque picture would be seen as a dark line.
    static float ToWholePixels(float length, float scale) => MathF.Ceiling(length * scale) / length;

    /// <summary>What the last frame has not shown goes in time, and at once where there is no room; the longest unused first.</summary>
    void DropUnused()
    {
        var before = all.Count;
        foreach (var kept in all.Values)
        {
            if (kept.Preparing is { IsCompleted: true })
                FinishPreparing(kept);
            if (kept.Preparing == null && kept.LastUsed < lastFrame)
                unused.Add(kept);
        }
        unused.Sort(static (a, b) => a.LastUsed.CompareTo(b.LastUsed));
        foreach (var kept in unused)
        {
            if (Bytes <= Room && Stopwatch.GetElapsedTime(kept.LastUsed, now).TotalSeconds < KeepSeconds)
                break;
            all.Remove(kept.Look);
            Bytes -= Size(kept);
            kept.Image?.Dispose();
            kept.Image = null;
        }
        unused.Clear();
        if (all.Count == before)
            return;
        foreach (var (look, kept) in quick)
            if (kept is { Image: null, Preparing: null })
                quick.Remove(look);
    }
}
