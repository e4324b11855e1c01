using Brindlex.Engine;
using Brindlex.Lobby;
using Brindlex.MatchViews;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>
/// How long frames take, logic and drawing together, when the processor draws them at 640 x 1136: a new player's tutorial, then
/// later matches, with the lobby between. Everything is met for the first time, code too, so measure a published bench, which is
/// compiled ahead as the game is.
/// </summary>
static class MatchFrames
{
    const double MedianGoal = 10,
        LongestGoal = 33,
        SecondsToSettle = 1;

    // Front to back: of two that are active, the first is the one seen.
    static readonly Type[] screens =
    [
        typeof(FinalResultsView),
        typeof(InterimResultsView),
        typeof(QuestionView),
        typeof(WageringView),
        typeof(CategoryView),
        typeof(PregamePowerUpView),
        typeof(PregamePowerUpSlotsView),
        typeof(MatchmakingView),
        typeof(Carousel),
        typeof(LobbyController),
    ];

    sealed record Frame(string Screen, bool Settled, double Milliseconds);

    public static Figure Measure()
    {
        using var game = new PlayedGame();
        game.SignInAsGuest();
        // No frame of the real game waits for the server.
        game.WaitsForServer = false;
        var frames = Watch(game);

        var regular = new Regular(game);
        game.Tap("Play");
        regular.FinishMatch();
        regular.PlayMatch();
        game.SkipTutorial(level: 10);
        regular.PlayMatch();
        regular.PlayMatch();

        foreach (var screen in frames.GroupBy(frame => frame.Screen))
            Console.Error.WriteLine($"  {screen.Key}: {Describe([.. screen])}");
        return new(
            Describe(frames),
            $"median under {MedianGoal} ms, none over {LongestGoal} ms after a screen's first second",
            Median(frames) < MedianGoal && Longest(frames) <= LongestGoal
        );
    }

    static List<Frame> Watch(PlayedGame game)
    {
        var frames = new List<Frame>();
        var shown = (Type?)null;
        var since = 0.0;
        game.Host.FrameTimed = time =>
        {
            var active = Sight.Shown().ConvertAll(node => node.GetType());
            if (Array.Find(screens, active.Contains) is var screen && screen != shown)
            {
                shown = screen;
                since = World.Time;
            }
            if (screen != null)
                frames.Add(new(screen.Name, World.Time - since > SecondsToSettle, time.TotalMilliseconds));
        };
        return frames;
    }

    static string Describe(List<Frame> frames) =>
        $"median {Median(frames):0.0} ms, longest {Longest(frames):0.0} ms, "
        + $"{frames.Count(frame => frame.Settled && frame.Milliseconds > LongestGoal)} of {frames.Count} frames too long";

    static double Median(List<Frame> frames) => frames.Select(frame => frame.Milliseconds).Median();

    static double Longest(List<Frame> frames) =>
        frames.Where(frame => frame.Settled).Select(frame => frame.Milliseconds).DefaultIfEmpty().Max();
}
