namespace Brindlex.Engine;

/// <summary>All that runs in one world, and the order of a frame.</summary>
sealed class Loop
{
    const double LongestFrame = 0.1;

    public readonly PostedActions Posted = new();
    public readonly Routines Routines = new();

    public double Time, RealTime, Delta, TimeScale = 1;
    public long FrameNumber;
    public bool Pinned, Ended, Ending;

    public void Frame(double seconds, Action? draw)
    {
        RealTime += seconds;
        Delta = Math.Min(seconds, LongestFrame) * TimeScale;
        Time += Delta;
        FrameNumber++;

        var before = SynchronizationContext.Current;
        Posted.Install();
        try
        {
            Posted.Run();
            Routines.Step();
            draw?.Invoke();
            Ending = true;
            Routines.StepAtEndOfFrame();
            Ending = false;
        }
        finally { SynchronizationContext.SetSynchronizationContext(before); }
    }

    public void End()
    {
        Ended = true;
        Routines.Clear();
        Posted.Uninstall();
    }
}
