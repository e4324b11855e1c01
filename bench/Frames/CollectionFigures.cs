using System.Diagnostics;
using Brindlex.Engine;
using Brindlex.Events;
using Brindlex.RefData;

namespace Brindlex.Bench;

/// <summary>The time of a frame, drawing in software included, while points are poured up a mountain.</summary>
sealed class CollectionFigures : IBenchArea
{
    const double Frame = 1 / 60.0;

    public void Register(Dictionary<string, Func<Figure>> figures) => figures["mountain-frames"] = ClimbFrames;

    static Figure ClimbFrames()
    {
        using var game = PlayedGame.Undisturbed(level: 12);
        var timed = JourneyCollectionStore.CurrentInstantRewardEvent()!;
        var progress = timed.GetPlayerParticipation();
        progress.AddPointsEarned(timed.GetRewards()[^1].PointThreshold - 1);
        game.Tap(timed.JourneyCollection!.Name);
        game.Tap("Got it");
        game.WaitFor<JourneyCollectionEventModal>();
        game.Step(1);
        game.Host.Draw();
        game.Tap("Add");
        game.WaitsForServer = false;

        List<double> times = [];
        while (progress.HasUnseenPoints() && times.Count < 1200)
        {
            var watch = Stopwatch.StartNew();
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
