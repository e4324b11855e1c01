using System.Diagnostics;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>What the figures of the real program have in common: they need an X display and a data folder.</summary>
static class WindowFigure
{
    // The compiler is still improving the start's code for some seconds.
    static readonly TimeSpan Settling = TimeSpan.FromSeconds(15);

    /// <param name="measure">Is given a new folder, which is deleted afterwards.</param>
    public static Figure Measure(string goal, Func<string, (string Value, bool Met)> measure)
    {
        if (WindowedGame.Missing is { } reason)
            return new($"not measured: {reason}", goal, false);
        var folder = Directory.CreateTempSubdirectory("brindlex-").FullName;
        var (value, met) = measure(folder);
        Directory.Delete(folder, recursive: true);
        return new(value, goal, met);
    }

    /// <summary>While nobody touches it.</summary>
    public static double PercentOfACore(WindowedGame game, TimeSpan watched)
    {
        Thread.Sleep(Settling);
        var before = game.ProcessorTime;
        var clock = Stopwatch.StartNew();
        Thread.Sleep(watched);
        return (game.ProcessorTime - before) / clock.Elapsed * 100;
    }
}
