using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.MatchViews;
using Brindlex.Play.Tests;
using Brindlex.RefData;

namespace Brindlex.Bench;

/// <summary>How long the frames of a whole match take, logic and drawing together, when the processor draws them at 640 x 1136.</summary>
static class MatchFrames
{
    const double MedianGoal = 10, LongestGoal = 33, SecondsToSettle = 1;

    // Front to back: of two that are active, the first is the one seen.
    static readonly Type[] screens =
    [
        typeof(FinalResultsView), typeof(InterimResultsView), typeof(QuestionView), typeof(WageringView), typeof(CategoryView),
        typeof(PregamePowerUpView), typeof(PregamePowerUpSlotsView), typeof(MatchmakingView),
    ];

    sealed record Frame(string Screen, bool Settled, double Milliseconds);

    public static Figure Measure()
    {
        using var game = PlayedGame.InLobby(level: 10);
        // The shipped program is compiled ahead and this one is not: an untimed match takes that out of the figure.
        Play(game);
        // No frame of the real game waits for the server.
        game.WaitsForServer = false;
        var frames = Play(game);

        foreach (var screen in frames.GroupBy(frame => frame.Screen)) Console.Error.WriteLine($"  {screen.Key}: {Describe([.. screen])}");
        return new(Describe(frames), $"median under {MedianGoal} ms, none over {LongestGoal} ms after a screen's first second",
            Median(frames) < MedianGoal && Longest(frames) <= LongestGoal);
    }

    static List<Frame> Play(PlayedGame game)
    {
        var (frames, shown, since) = (new List<Frame>(), (Type?)null, 0.0);
        game.Host.FrameTimed = time =>
        {
            var active = Sight.Shown().ConvertAll(node => node.GetType());
            if (Array.Find(screens, active.Contains) is var screen && screen != shown) (shown, since) = (screen, World.Time);
            if (screen != null) frames.Add(new(screen.Name, World.Time - since > SecondsToSettle, time.TotalMilliseconds));
        };
        Vesker.CurrentGameParameters = Parameters.Journey(StageStore.LastUnlockedStage(game.User.Level, false),
            Parameters.LaunchLocations.Carousel, null);
        BaseController.TransitionToScene("Game");
        new MatchPlay(game, new Contestant { Knowledge = .8 }).ToTheEnd();
        return frames;
    }

    static string Describe(List<Frame> frames) =>
        $"median {Median(frames):0.0} ms, longest {Longest(frames):0.0} ms, "
        + $"{frames.Count(frame => frame.Settled && frame.Milliseconds > LongestGoal)} of {frames.Count} frames too long";

    static double Median(List<Frame> frames) => frames.Select(frame => frame.Milliseconds).Median();

    static double Longest(List<Frame> frames) => frames.Where(frame => frame.Settled).Select(frame => frame.Milliseconds).DefaultIfEmpty().Max();
}
