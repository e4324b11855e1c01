using System.Diagnostics;
using Brindlex.Engine;

namespace Brindlex.Bench;

/// <summary>Frames at the pace of a screen, which is the time that pictures have to be painted in the background.</summary>
static class PacedFrames
{
    const double Frame = 1 / 60.0;

    /// <summary>The time of each, drawing in software included.</summary>
    /// <param name="act">Is given the frame's number; true if it has moved the game on by itself.</param>
    public static Figure Measure(PlayedGame game, Func<int, bool> goesOn, Func<int, bool>? act = null)
    {
        List<double> times = [];
        while (goesOn(times.Count))
        {
            var watch = Stopwatch.StartNew();
            if (act?.Invoke(times.Count) != true)
                World.Frame(Frame);
            game.Host.Draw(atRest: false);
            times.Add(watch.Elapsed.TotalMilliseconds);
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, Frame - watch.Elapsed.TotalSeconds)));
        }
        var slow = times.Percentile(.99);
        return new(
            $"{times.Count} frames: median {times.Median():0.0} ms, 99% under {slow:0.0} ms, longest {times.Max():0.0} ms",
            "99% under 16.7 ms",
            slow < 16.7
        );
    }
}
