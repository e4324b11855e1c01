using System.Diagnostics;
using Brindlex.Engine;
using Brindlex.Lobby;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>The time of a frame, drawing in software included, while the player keys through every stage for the first time.</summary>
static class CarouselFrames
{
    const int Stages = 24,
        FramesEachMove = 20;
    const double Frame = 1 / 60.0;

    public static Figure Measure()
    {
        using var game = PlayedGame.AtHome(level: 30);
        game.Step(1);
        ((HomePanel)game.Host.FindAll(nameof(HomePanel))[0]).FocusOnStage("home", animate: false);
        game.Step(1);
        game.Host.Draw();

        var times = new List<double>();
        for (var i = 0; i < Stages * FramesEachMove; i++)
        {
            var watch = Stopwatch.StartNew();
            if (i % FramesEachMove == 0)
                game.Host.Press(Key.Up);
            else
                World.Frame(Frame);
            game.Host.Draw(atRest: false);
            times.Add(watch.Elapsed.TotalMilliseconds);
            // At the pace of a screen, which is the time that scenery has to be painted in the background.
            Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, Frame - watch.Elapsed.TotalSeconds)));
        }
        var slow = times.Percentile(.99);
        return new(
            $"median {times.Median():0.0} ms, 99% under {slow:0.0} ms, longest {times.Max():0.0} ms",
            "99% under 16.7 ms",
            slow < 16.7
        );
    }
}
