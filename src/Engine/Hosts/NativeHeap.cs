using System.Runtime.InteropServices;

namespace Brindlex.Engine;

/// <summary>
/// Pictures live in the C library's heap. The GNU one keeps what is freed, in a heap for each thread, so that the program would
/// hold the sum of the most that each thread ever drew.
/// </summary>
static class NativeHeap
{
    const int TrimThreshold = -1,
        MapThreshold = -3;

    static readonly TimeSpan TrimEvery = TimeSpan.FromSeconds(3);

    /// <summary>Has free memory returned to the system until the result is disposed of. Null with any other C library.</summary>
    /// <remarks>While the world is paused it trims once more, and then rests.</remarks>
    public static IDisposable? KeepTrimmed()
    {
        if (!NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out _))
            return null;
        // Trimming leaves the end of a thread's heap alone; only this threshold, which otherwise rises with use, shortens it.
        mallopt(TrimThreshold, 2 << 20);
        // A large picture is mapped by itself, and so goes back at once. What each frame allocates anew is smaller: layers of a tile.
        mallopt(MapThreshold, 1 << 20);
        var timer = new Timer(_ => malloc_trim(0), null, TrimEvery, TrimEvery);
        World.PauseChanged += paused => timer.Change(TrimEvery, paused ? Timeout.InfiniteTimeSpan : TrimEvery);
        return timer;
    }

    [DllImport("libc")]
    static extern int mallopt(int parameter, int value);

    [DllImport("libc")]
    static extern int malloc_trim(nuint pad);
}
