using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brindlex.Engine;

/// <summary>
/// Draws frame after frame with the processor into pixels that stay. Each is recorded first; then the tiles in which it differs
/// from the last one are drawn, on several cores if they are many.
/// </summary>
sealed class RasterFrames : IThreadPoolWorkItem, IDisposable
{
    const int TileSize = 192,
        TilesWorthSharing = 16,
        // How many things may come in or go at once before all that lies in front of them counts as changed.
        FarthestMatch = 64;

    readonly SKPictureRecorder recorder = new();
    readonly SKRectI whole;
    readonly int columns;
    readonly SKSurface[] tiles;
    readonly bool[] changed;
    readonly List<SKRectI> drawn = [];
    readonly List<Painter.Mark> last = [];
    readonly SemaphoreSlim finished = new(0);
    SKPicture? frame;
    int taken,
        left;

    public RasterFrames(SKPixmap pixels)
    {
        whole = pixels.Rect;
        columns = (whole.Width + TileSize - 1) / TileSize;
        var rows = (whole.Height + TileSize - 1) / TileSize;
        tiles = new SKSurface[columns * rows];
        for (var tile = 0; tile < tiles.Length; tile++)
        {
            tiles[tile] = SKSurface.Create(pixels);
            tiles[tile].Canvas.ClipRect(Area(tile));
        }
        changed = new bool[tiles.Length];
        Array.Fill(changed, true);
    }

    public SKCanvas Begin() => recorder.BeginRecording(whole);

    /// <param name="marks">Of what has been drawn since <see cref="Begin"/>.</param>
    /// <returns>The areas drawn.</returns>
    public ReadOnlySpan<SKRectI> End(List<Painter.Mark> marks)
    {
        FindChanges(marks);
        last.Clear();
        last.AddRange(marks);

        drawn.Clear();
        for (var tile = 0; tile < tiles.Length; tile++)
            if (changed[tile])
                drawn.Add(Area(tile));
        using (frame = recorder.EndRecording())
            DrawChanged();
        return CollectionsMarshal.AsSpan(drawn);
    }

    public void Dispose()
    {
        foreach (var tile in tiles)
            tile.Dispose();
        recorder.Dispose();
        finished.Dispose();
    }

    SKRectI Area(int tile) =>
        SKRectI.Intersect(
            whole,
            SKRectI.Create(tile % columns * TileSize, tile / columns * TileSize, TileSize, TileSize)
        );

    // What is in both frames in the same order has left the same pixels, except where anything else came or went.
    void FindChanges(List<Painter.Mark> marks)
    {
        var next = 0;
        foreach (var mark in marks)
        {
            var same = last.IndexOf(mark, next, Math.Min(FarthestMatch, last.Count - next));
            if (same < 0)
            {
                Change(mark.Area);
                continue;
            }
            for (; next < same; next++)
                Change(last[next].Area);
            next++;
        }
        for (; next < last.Count; next++)
            Change(last[next].Area);
    }

    void Change(SKRectI area)
    {
        area = SKRectI.Intersect(area, whole);
        for (var y = area.Top / TileSize; y * TileSize < area.Bottom; y++)
        for (var x = area.Left / TileSize; x * TileSize < area.Right; x++)
            changed[y * columns + x] = true;
    }

    // Parallel.For would allocate more than all the rest of a frame.
    void DrawChanged()
    {
        left = tiles.Length;
        Interlocked.Exchange(ref taken, 0);
        if (drawn.Count >= TilesWorthSharing)
            for (var helper = 1; helper < Environment.ProcessorCount; helper++)
                ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        DrawTiles();
        finished.Wait();
    }

    // A helper that comes too late finds nothing left, or helps with the next frame.
    void IThreadPoolWorkItem.Execute() => DrawTiles();

    void DrawTiles()
    {
        for (int tile; (tile = Interlocked.Increment(ref taken) - 1) < tiles.Length; )
        {
            if (changed[tile])
            {
                changed[tile] = false;
                WideRegisters.Clear();
                tiles[tile].Canvas.DrawPicture(frame!);
            }
            if (Interlocked.Decrement(ref left) == 0)
                finished.Release();
        }
    }
}
