/*
 * Holds the state of one world and drives it. Frame moves the clocks, then runs input, posted
 * actions, routines, tweens and animators, settles the layout and draws; only after that are
 * doomed nodes buried and scenes changed. Pause halts all of this but the real clock, Finish lets
 * routines go on for a short while, and End tears the world down.
 */
using System.Diagnostics;

namespace Brindlex.Engine;

/// <summary>All that runs in one world, and the order of a frame.</summary>
sealed class Loop
{
    const double LongestFrame = 0.1;
    static readonly TimeSpan LongestFinish = TimeSpan.FromSeconds(1);

    public readonly PostedActions Posted = new();
    public readonly Routines Routines = new();
    public readonly InputQueue Input = new();
    public readonly Lives Lives = new();
    public readonly RunningTweens Tweens = new();
    public readonly List<Animator> Animators = [];
    public readonly List<Layout> Layouts = [];
    public readonly SceneChanges Scenes = new();
    public readonly Node Root = Node.Root();
    public readonly DrawingOrder Order;
    public readonly Action<Painter> Paint;

    public IHost Host = new NoHost();
    public Viewport View = new(640, 1136);
    public Action<bool>? PauseChanged,
        FocusChanged;
    public Action? Quitting,
        StillPaused;
    public Func<bool>? Unfinished;
    public double Time,
        RealTime,
        Delta,
        TimeScale = 1;
    public long FrameNumber;
    public bool Pinned,
        Ended,
        Ending,
        Paused,
        Dirty;

    public Loop()
    {
        Order = new(Root);
        Paint = Order.Paint;
    }

    /// <summary>Idle motion steps in these frames only.</summary>
    public bool IdleFrame => FrameNumber % 3 == 0;

    public void Frame(double seconds, Action? draw)
    {
        RealTime += seconds;
        if (Paused)
        {
            Tell(_ => StillPaused?.Invoke(), true);
            return;
        }
        // The cap comes before the scale: 0.5 seconds at a TimeScale of 2 give 0.1 * 2 = 0.2,
        // while RealTime has grown by the full 0.5.
        Delta = Math.Min(seconds, LongestFrame) * TimeScale;
        Time += Delta;
        FrameNumber++;

        var before = SynchronizationContext.Current;
        Posted.Install();
        try
        {
            Input.Read();
            Posted.Run();
            Lives.StartNew();
            Lives.FrameCalls();
            Routines.Step();
            Tweens.Step(this);
            Animator.StepAll(this);
            Settle();
            if (Dirty && draw != null)
            {
                // Cleared before drawing, so that a change made by the drawing itself still marks
                // the next frame.
                Dirty = false;
                draw();
            }
            // While this is set, a routine that yields Wait.EndOfFrame is held for the next
            // frame's end instead of counting as due in this one.
            Ending = true;
            Routines.StepAtEndOfFrame();
            Ending = false;
            Lives.BuryDoomed();
            Scenes.Step(this);
            Order.DropDestroyed();
        }
        finally
        {
            // Puts back what the thread had, even after an exception. If Posted was already
            // installed, it simply stays.
            SynchronizationContext.SetSynchronizationContext(before);
        }
    }

    /// <summary>Nothing is seen before it has been started and laid out.</summary>
    public void Settle()
    {
        Lives.StartNew();
        Layout.ArrangeAll(Layouts);
    }

    public void Resize(Viewport view)
    {
        if (view == View || view.PixelWidth <= 0 || view.PixelHeight <= 0)
            return;
        View = view;
        Dirty = true;
        Root.Refit(all: true);
    }

    public void Pause(bool paused)
    {
        if (Paused == paused)
            return;
        // Set before the listeners are told, so that a repeated call from one of them returns at
        // once.
        Paused = paused;
        Tell(PauseChanged, paused);
        // A paused program may be ended without notice.
        if (paused)
            QueuedFiles.Flush();
    }

    /// <summary>After the last pause. Only routines go on, and the clock stands still: nobody is watching any more.</summary>
    public void Finish()
    {
        var began = Stopwatch.GetTimestamp();
        var before = SynchronizationContext.Current;
        Posted.Install();
        Delta = 0;
        while (Unfinished?.Invoke() == true && Stopwatch.GetElapsedTime(began) < LongestFinish)
        {
            // Routines compare this with the earliest frame they may go on in; if it stood still,
            // one that yielded null would stay held.
            FrameNumber++;
            Posted.Run();
            Routines.Step();
            Thread.Sleep(1);
        }
        SynchronizationContext.SetSynchronizationContext(before);
    }

    public void Tell(Action<bool>? listeners, bool value)
    {
        // An exception ends here in the log, so Pause still reaches its flush when a listener
        // fails.
        try
        {
            listeners?.Invoke(value);
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
    }

    public void End()
    {
        Root.DestroyChildren();
        Lives.BuryDoomed();
        // From now on World passes over this loop where it has flowed into other threads.
        Ended = true;
        Routines.Clear();
        Posted.Uninstall();
    }
}
