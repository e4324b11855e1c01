using System.Collections;

namespace Brindlex.Engine;

/// <summary>
/// The running world, in short calls. Each thread that runs one has its own, made at its first use,
/// so tests side by side do not meet.
/// </summary>
public static partial class World
{
    [ThreadStatic]
    static Loop? running;

    // Flows into tasks and threads that the world's own thread starts, so that Post from there reaches the same world.
    static readonly AsyncLocal<Loop?> home = new();
    static Loop? newest;

    /// <summary>Seconds of the frames so far: scaled, capped, still while the program is paused.</summary>
    public static double Time => Home.Time;

    /// <summary>Length of this frame in seconds, on the same clock as <see cref="Time"/>.</summary>
    public static float Delta => (float)Home.Delta;

    /// <summary>Real seconds since the start, as of the beginning of this frame. Runs on during a pause.</summary>
    public static double RealTime => Home.RealTime;

    /// <summary>How fast <see cref="Time"/> runs: 1 as a rule.</summary>
    public static double TimeScale
    {
        get => Home.TimeScale;
        set => Loop.TimeScale = value;
    }

    /// <summary>Runs the steps at once up to their first wait (see <see cref="Wait"/>), then on, frame by frame.</summary>
    public static Routine Run(IEnumerator steps) => Loop.Routines.Start(steps);

    /// <summary>
    /// Calls back after so many seconds of <see cref="Time"/>. With about none it does so at once, and there is no routine.
    /// </summary>
    public static Routine? Schedule(double seconds, Action action)
    {
        if (!Wait.IsNone(seconds))
            return Run(Wait.Then(seconds, action));
        action();
        return null;
    }

    /// <summary>From any thread: runs the action on the world's own, in the next frame.</summary>
    public static void Post(Action action) => Home.Posted.Add(action);

    /// <summary>Runs one frame of this length, as a host does. Longer than a tenth of a second counts as that.</summary>
    /// <param name="draw">Called at its place in the frame when there is something new to see.</param>
    public static void Frame(double seconds, Action? draw = null) => Loop.Frame(seconds, draw);

    /// <summary>Lets time pass in frames of a sixtieth of a second; for tests. Zero seconds are one frame.</summary>
    public static void Step(double seconds = 0)
    {
        var frames = Math.Max(1, (int)Math.Ceiling(seconds * 60 - 0.001));
        for (var i = 0; i < frames; i++)
            Frame(seconds / frames);
    }

    /// <summary>Makes a new world on this thread, which then is the only one to run it.</summary>
    public static void Begin()
    {
        End();
        running = home.Value = newest = new Loop { Pinned = true };
        running.Posted.Install();
    }

    /// <summary>Ends this thread's world with all that lives in it.</summary>
    public static void End()
    {
        if (running == null)
            return;
        running.End();
        QueuedFiles.Flush();
        if (newest == running)
            newest = null;
        running = home.Value = null;
    }

    internal static Loop Loop => running ?? Adopted();

    static Loop Home => running ?? (home.Value is { Ended: false } loop ? loop : newest) ?? Adopted();

    static Loop Adopted()
    {
        if (home.Value is not { Ended: false } loop)
            return running = home.Value = newest = new Loop();
        return !loop.Pinned
            ? loop
            : throw new InvalidOperationException(
                "The world is changed only on its own thread: hand this over with World.Post."
            );
    }
}
