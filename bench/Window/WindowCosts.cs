/*
 * Weighs the real program's start against an empty window's, and the processor time of a board at
 * rest. AskChild starts this same program again with a screen's name, and in that process RunChild
 * opens the window, prints one number through Answer and quits. The parent takes that line as the
 * answer, and the time until it arrives as the start's length.
 */
using System.Collections;
using System.Diagnostics;
using Brindlex.Engine;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>What a real window costs on an X display. Each is opened by a process of its own.</summary>
static class WindowCosts
{
    public const string ChildArgument = "--window";
    const int Runs = 9,
        SecondsToSettle = 5,
        SecondsMeasured = 10;

    /// <summary>From the start of the process: the real program's first picture, to a window of the same size with nothing in it.</summary>
    public static Figure FirstPicture() =>
        WindowFigure.Measure(
            "at most 1.33",
            folder =>
            {
                var program = new List<double>();
                var empty = new List<double>();
                // Each round times both windows, so a change in the machine's load falls on both
                // medians.
                for (var i = 0; i < Runs; i++)
                {
                    empty.Add(AskChild("empty").Seconds);
                    var clock = Stopwatch.StartNew();
                    // A subfolder for each run keeps a start from finding what an earlier one
                    // stored.
                    using var game = new WindowedGame(Path.Combine(folder, $"{i}"));
                    game.WaitForFirstPicture();
                    program.Add(clock.Elapsed.TotalSeconds);
                }
                var ratio = program.Median() / empty.Median();
                return ($"{ratio:0.00} ({program.Median():0.00} s to {empty.Median():0.00} s)", ratio <= 1.33);
            }
        );

    public static Figure SteadyScreen() =>
        WindowFigure.Measure(
            "at most 2 % without idle motion",
            _ =>
            {
                var steady = double.Parse(AskChild("steady").Answer);
                // Reported only; the steady screen alone decides whether the goal is met.
                var idle = double.Parse(AskChild("idle").Answer);
                return ($"{steady:0.0} % of a core, with idle motion {idle:0.0} %", steady <= 2);
            }
        );

    public static int RunChild(string screen) =>
        screen == "empty"
            ? WindowHost.Run(screen, () => { }, () => Answer(0), (540, 960))
            : WindowHost.Run(screen, () => World.Run(WatchBoard(idleMotion: screen == "idle")), size: (640, 1136));

    static IEnumerator WatchBoard(bool idleMotion)
    {
        var board = World.Add(KitBoard.Make());
        if (!idleMotion)
            board.FindAll<Node>().ForEach(Motion.CancelTweens);
        yield return Wait.Seconds(SecondsToSettle);
        var before = Environment.CpuUsage.TotalTime;
        var clock = Stopwatch.StartNew();
        yield return Wait.Seconds(SecondsMeasured);
        // Processor time over wall time: 0.2 s in a window of 10 s gives 2. Threads add up, so it
        // can pass 100.
        Answer(100 * (Environment.CpuUsage.TotalTime - before) / clock.Elapsed);
    }

    static void Answer(double value)
    {
        Console.WriteLine(value);
        World.Quit();
    }

    static (string Answer, double Seconds) AskChild(string screen)
    {
        var clock = Stopwatch.StartNew();
        using var child = OwnProcess.Start(ChildArgument, screen);
        var answer =
            child.StandardOutput.ReadLine()
            ?? throw new InvalidOperationException($"The {screen} window did not open.");
        // Read before the wait for the exit, so that closing the window does not count.
        var seconds = clock.Elapsed.TotalSeconds;
        child.WaitForExit();
        return (answer, seconds);
    }
}
