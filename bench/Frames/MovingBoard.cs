/*
 * Compares the cost of drawing a moving board with two yardsticks, and counts what it allocates.
 * The constructor sets all parts in motion and runs three rounds, so that each measurement starts
 * from a warmed-up board. ToFlatLoop sets the engine against a replay of its recorded drawing
 * calls, ToDrawnAnew against a painter that has kept nothing, and Allocation divides the bytes of
 * one round by its frames. Each makes a board of its own and disposes of it.
 */
using Brindlex.Engine;
using Brindlex.Ui;
using SkiaSharp;

namespace Brindlex.Bench;

/// <summary>The board at 640 x 1136, drawn by raster, while every control on it moves, the cells swell and the cards fade.</summary>
sealed class MovingBoard : IDisposable
{
    // The controls' motion comes round in two seconds.
    const int Round = 120;
    static readonly SKRect Area = SKRect.Create(640, 1136);

    readonly HeadlessHost host = new();
    readonly SKSurface surface = SKSurface.Create(new SKImageInfo(640, 1136, SKColorType.Bgra8888, SKAlphaType.Premul));

    MovingBoard()
    {
        foreach (var part in World.Add(KitBoard.Make()).Children.Where(part => part is not Backdrop))
        {
            // One second out and one back make up the 120 steps of a round.
            part.ShiftTo((6, 10), 1, Ease.InOutSine).PingPong();
            if (part is ClueCell)
                part.ScaleTo(.9f, .5f).PingPong();
            if (part is PlayerCard)
                part.FadeTo(.5f, 1).PingPong();
        }
        for (var i = 0; i < 3 * Round; i++)
            Frame();
    }

    /// <summary>The flat loop replays the engine's own calls, recorded a round earlier, with no tree, tween or look-up between them.</summary>
    public static Figure ToFlatLoop()
    {
        using var board = new MovingBoard();
        // Comes first, since the ratio means nothing unless the replay draws the same picture.
        board.CheckReplay();
        var recorded = Node.Make(
            Round,
            _ =>
            {
                board.host.Step();
                return board.Record();
            }
        );
        var engine = new List<double>();
        var flat = new List<double>();
        // Both are timed in turn, so a passing slowdown of the machine touches both. The motion
        // repeats each round, so picture i % Round shows the board as the engine has just drawn
        // it: frame 125 is set beside picture 5.
        for (var i = 0; i < 5 * Round; i++)
        {
            engine.Add(Samples.Milliseconds(board.Frame));
            flat.Add(Samples.Milliseconds(() => board.Replay(recorded[i % Round])));
        }
        var ratio = engine.Median() / flat.Median();
        return new($"{ratio:0.00} ({engine.Median():0.00} ms to {flat.Median():0.00} ms)", "at most 1.3", ratio <= 1.3);
    }

    /// <summary>In processor time, since a painter that has kept nothing makes its pictures on all cores.</summary>
    public static Figure ToDrawnAnew()
    {
        using var board = new MovingBoard();
        var kept = ProcessorMilliseconds(Round, board.Frame);
        // A quarter of the frames will do, since the result is an average for each frame.
        var anew = ProcessorMilliseconds(
            Round / 4,
            () =>
            {
                board.host.Step();
                board.host.DrawOn(board.surface.Canvas, other: new Painter());
            }
        );
        return new($"{kept / anew:0.00} ({kept:0.0} ms to {anew:0.0} ms)", "under 1", kept < anew);
    }

    public static Figure Allocation()
    {
        using var board = new MovingBoard();
        // Counts this thread only; what other threads allocate does not show.
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Round; i++)
            board.Frame();
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / Round;
        return new($"{bytes} bytes a frame", "under 1 KB", bytes < 1024);
    }

    public void Dispose()
    {
        host.Dispose();
        surface.Dispose();
    }

    void Frame()
    {
        host.Step();
        host.DrawOn(surface.Canvas);
    }

    void CheckReplay()
    {
        host.DrawOn(surface.Canvas, atRest: true);
        var drawn = Pixels();
        // Wiped, so that a replay that draws nothing cannot pass on the pixels left from before.
        surface.Canvas.Clear();
        Replay(Record(atRest: true));
        if (!Pixels().SequenceEqual(drawn))
            throw new InvalidOperationException("The flat loop does not draw the engine's frame.");
    }

    SKPicture Record(bool atRest = false)
    {
        using var recorder = new SKPictureRecorder();
        host.DrawOn(recorder.BeginRecording(Area), atRest);
        return recorder.EndRecording();
    }

    void Replay(SKPicture frame)
    {
        // Playback draws under the canvas's current matrix, and one left by an earlier drawing
        // would displace the picture.
        surface.Canvas.ResetMatrix();
        frame.Playback(surface.Canvas);
    }

    byte[] Pixels()
    {
        using var pixels = surface.PeekPixels();
        // A copy, because the span looks into the surface itself and would change with the next
        // drawing.
        return pixels.GetPixelSpan().ToArray();
    }

    /// <summary>
    /// Adds up the time of all the process's threads, so work spread over several cores counts in
    /// full.
    /// </summary>
    static double ProcessorMilliseconds(int times, Action action)
    {
        var before = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < times; i++)
            action();
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / times;
    }
}
