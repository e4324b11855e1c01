/*
 * Measures what it costs to draw three gallery pages at three picture sizes. Each figure runs
 * Measure, which calls Watch for one page after another, each with a host of its own, and joins
 * the results into one verdict. Watch moves the game on step by step and fills two lists in
 * parallel, the drawing thread's processor time and the elapsed time. Only the elapsed time
 * decides whether the goal is met.
 */
using System.Runtime.InteropServices;
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Gallery;
using Brindlex.Lobby;

namespace Brindlex.Bench;

/// <summary>
/// What a drawn frame costs without a graphics card: the processor's time of the drawing thread, and how long the frame takes with the
/// help of the other cores.
/// </summary>
sealed class PaintFigures : IBenchArea
{
    const int Frames = 300,
        SecondsToSettle = 5,
        FramesEachMove = 20,
        MovesEachWay = 5,
        ThreadProcessorTime = 3;
    const double FrameGoal = 1000 / 60.0;

    sealed record Screen(string Name, string Page);

    /// <summary>
    /// Must stand above the array: static initialisers run in the order of the text, and the array
    /// would otherwise hold a null.
    /// </summary>
    static readonly Screen carousel = new("carousel", "stages");
    static readonly Screen[] screens = [carousel, new("board", "board"), new("untouched club", "clubs-home")];

    public void Register(Dictionary<string, Func<Figure>> figures)
    {
        figures["paint-640x1136"] = () => Measure(640, 1136);
        figures["paint-1920x1080"] = () => Measure(1920, 1080);
        figures["paint-3840x2160"] = () => Measure(3840, 2160);
    }

    static Figure Measure(int width, int height)
    {
        var met = true;
        var values = new List<string>();
        foreach (var screen in screens)
        {
            var (paint, whole) = Watch(screen, width, height);
            met &= whole.Median() < FrameGoal;
            values.Add($"{screen.Name} {paint.Median():0.0} ms (frame {whole.Median():0.0}, best {whole.Min():0.0})");
        }
        return new(string.Join(", ", values), $"60 frames a second: each frame under {FrameGoal:0.0} ms", met);
    }

    static (List<double> Paint, List<double> Whole) Watch(Screen screen, int width, int height)
    {
        var paint = new List<double>();
        var whole = new List<double>();
        using (var host = new HeadlessHost(width, height))
        {
            LiveView.Show(GalleryPages.All()[screen.Page]);
            host.Step(SecondsToSettle);
            if (screen == carousel)
                World.Root.FindAll<HomePanel>()[0].FocusOnStage("home", animate: false);
            // Drawn once untimed, so that the cost of the first drawing stays out of both lists.
            host.Draw(atRest: false);

            for (var frame = 0; frame < Frames; frame++)
            {
                var drawn = host.FramesDrawn;
                // Five presses go one way, then five the other: frames 0 to 80 press Up, 100 to
                // 180 Down, 200 to 280 Up again.
                if (screen == carousel && frame % FramesEachMove == 0)
                    host.Press(frame / FramesEachMove / MovesEachWay % 2 == 0 ? Key.Up : Key.Down);
                host.Step();
                // A step that leaves the count as it was is not timed, so the lists may hold fewer
                // than 300 entries.
                if (host.FramesDrawn == drawn)
                    continue;
                var before = ThreadMilliseconds();
                whole.Add(Samples.Milliseconds(() => host.Draw(atRest: false)));
                paint.Add(ThreadMilliseconds() - before);
            }
        }
        Vesker.Shutdown();
        return (paint, whole);
    }

    static double ThreadMilliseconds()
    {
        _ = clock_gettime(ThreadProcessorTime, out var time);
        return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
    }

    /// <summary>
    /// The C library writes into this, so the order and width of the fields must match its timespec
    /// on 64-bit Linux.
    /// </summary>
    struct Moment
    {
        public long Seconds,
            Nanoseconds;
    }

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out Moment time);
}
