namespace Brindlex.Core;

/// <summary>A wait that is stepped once a frame. It begins with its first step.</summary>
public sealed class VornDelay(float seconds, bool realTime)
{
    double? end;

    /// <summary>False once the wait is over.</summary>
    public bool Run()
    {
        if (realTime)
            return World.RealTime < (end ??= World.RealTime + seconds);
        if (seconds <= 0)
            return false;
        seconds -= World.Delta;
        return true;
    }
}
