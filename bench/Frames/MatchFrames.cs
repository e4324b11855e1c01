/*
 * Plays a fixed session and judges the time of its frames. Watch hooks two callbacks of the host,
 * which append to a list while Play taps through the matches; Judge then sums that list up, by
 * screen on the error stream and as a whole in the figure. OnBusyDisk does the same with another
 * process loading the disk. Time spent waiting for the crash record is kept apart from a frame's
 * own time throughout.
 */
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Lobby;
using Brindlex.Match;
using Brindlex.MatchViews;

namespace Brindlex.Bench;

/// <summary>
/// How long frames take, logic and drawing together, when the processor draws them at 640 x 1136: a new player's tutorial, then
/// later matches with every feature and event, and the lobby between. Everything is met for the first time, code too, so measure
/// a published bench, which is compiled ahead as the game is.
/// </summary>
static class MatchFrames
{
    const double MedianGoal = 10,
        LongestGoal = 33,
        SecondsToSettle = 1;
    const int LevelOfAllFeatures = 20;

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

    /// <param name="Milliseconds">Without the wait for the crash record.</param>
    sealed record Frame(string Screen, bool Settled, bool Drawn, double Milliseconds, double ForCrashRecord);

    public static Figure OnQuietDisk() => Judge(Play(), "");

    public static Figure OnBusyDisk()
    {
        // Started before the game and stopped after its last match, so the whole session runs
        // under load.
        using var disk = new BusyDisk();
        var frames = Play();
        return Judge(frames, $"; {disk.Stop()}");
    }

    static List<Frame> Play()
    {
        using var game = new PlayedGame(server: options => options with { Timetables = null });
        game.SignInAsGuest();
        // No frame of the real game waits for the server.
        game.WaitsForServer = false;
        // Watching begins after the sign-in, whose frames are not counted. The list is still empty
        // here and fills as the game plays.
        var frames = Watch(game);

        var regular = new Regular(game);
        game.Tap("Play");
        regular.FinishMatch();
        regular.PlayMatch();
        game.SkipTutorial(LevelOfAllFeatures);
        regular.PlayMatch();
        regular.PlayMatch();
        return frames;
    }

    static Figure Judge(List<Frame> frames, string circumstances)
    {
        foreach (var screen in frames.GroupBy(frame => frame.Screen))
            Console.Error.WriteLine($"  {screen.Key}: {Describe([.. screen])}");
        // Frames within the goal on their own but over it with the wait: 30 ms and 10 ms of
        // waiting count here, 35 ms alone counts as too long instead.
        var waits = frames.FindAll(frame =>
            frame.Milliseconds <= LongestGoal && frame.Milliseconds + frame.ForCrashRecord > LongestGoal
        );
        return new(
            $"{Describe(frames)}; {waits.Count} more by waiting for the crash record{circumstances}",
            $"median under {MedianGoal} ms, none over {LongestGoal} ms after a screen's first second but for the crash record",
            Median(frames) < MedianGoal && Longest(frames, settled: true) <= LongestGoal
        );
    }

    static List<Frame> Watch(PlayedGame game)
    {
        var frames = new List<Frame>();
        var shown = (Type?)null;
        var since = 0.0;
        // TimeWaited only adds up, so each frame's share is the difference from the last value
        // seen.
        var waited = CrashManager.TimeWaited;
        game.Host.UndrawnFrameTimed = time => Note(time, drawn: false);
        game.Host.FrameTimed = time =>
        {
            var active = Sight.Shown().ConvertAll(node => node.GetType());
            // The pattern matches whatever is found and serves to name it. When no listed screen
            // is shown it is null, and frames go unrecorded until one returns.
            if (Array.Find(screens, active.Contains) is var screen && screen != shown)
            {
                shown = screen;
                since = World.Time;
            }
            // Comes after the change of screen, so the frame that first shows a screen is charged
            // to it, at 0 seconds.
            Note(time, drawn: true);
        };
        return frames;

        void Note(TimeSpan time, bool drawn)
        {
            var forRecord = (CrashManager.TimeWaited - waited).TotalMilliseconds;
            // Must precede the return below, or waits from unrecorded frames would be charged to
            // the next recorded one.
            waited = CrashManager.TimeWaited;
            if (shown == null)
                return;
            var settled = World.Time - since > SecondsToSettle;
            // A frame of 48 ms with 20 ms of waiting is recorded as 28 ms and 20 ms.
            var frame = new Frame(shown.Name, settled, drawn, time.TotalMilliseconds - forRecord, forRecord);
            frames.Add(frame);
            if (frame.Milliseconds > LongestGoal)
                Console.Error.WriteLine(
                    $"  {frame.Milliseconds:0} ms, {World.Time - since:0.00} s into {shown.Name} "
                        + string.Join(' ', Sight.Shown().OfType<IModal>().Select(modal => modal.GetType().Name))
                );
        }
    }

    static string Describe(List<Frame> frames) =>
        $"median {Median(frames):0.0} ms, longest {Longest(frames, settled: true):0.0} ms, "
        + $"{TooLong(frames, settled: true)} of {frames.Count(frame => frame.Drawn)} frames too long "
        + $"(in screens' first seconds {TooLong(frames, settled: false)}, longest {Longest(frames, settled: false):0} ms)";

    static int TooLong(List<Frame> frames, bool settled) =>
        frames.Count(frame => frame.Settled == settled && frame.Milliseconds > LongestGoal);

    /// <summary>
    /// Undrawn frames are left out, as they lack the drawing and would pull the median down.
    /// Longest and TooLong do count them.
    /// </summary>
    static double Median(List<Frame> frames) =>
        frames.Where(frame => frame.Drawn).Select(frame => frame.Milliseconds).Median();

    /// <summary>
    /// Gives 0 when no frame qualifies, where Max alone would throw.
    /// </summary>
    static double Longest(List<Frame> frames, bool settled) =>
        frames.Where(frame => frame.Settled == settled).Select(frame => frame.Milliseconds).DefaultIfEmpty().Max();
}
