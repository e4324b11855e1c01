using System.Collections;

namespace Brindlex.Engine;

/// <summary>Steps that run over several frames; the handle to stop them or wait for them.</summary>
public sealed class Routine : IAwaited
{
    readonly IEnumerator steps;
    readonly Loop loop;
    object? waitsFor;
    double due;
    long earliest;
    bool stepping;

    internal Routine(IEnumerator steps, Loop loop)
    {
        this.steps = steps;
        this.loop = loop;
    }

    /// <summary>True once it has run to its end, failed or been stopped.</summary>
    public bool Done { get; private set; }

    public void Stop()
    {
        if (Done)
            return;
        Done = true;
        (waitsFor as Inner)?.Routine.Stop();
        if (!stepping)
            (steps as IDisposable)?.Dispose();
    }

    internal bool WaitsForEndOfFrame => waitsFor == Wait.EndOfFrame;

    internal void Step()
    {
        try
        {
            if (!Done && loop.FrameNumber >= earliest && IsOver(waitsFor))
                Continue();
        }
        catch (Exception error)
        {
            Fail(error);
        }
    }

    internal void Continue()
    {
        stepping = true;
        try
        {
            if (!steps.MoveNext())
                Done = true;
            else if (!Done)
                Hold(steps.Current);
            else
                (steps as IDisposable)?.Dispose();
        }
        catch (Exception error)
        {
            Fail(error);
        }
        stepping = false;
    }

    void Fail(Exception error)
    {
        Done = true;
        Log.Error(error);
    }

    void Hold(object? wait)
    {
        // The end of a frame is still to come for those who wait for it, unless it is just being handled.
        earliest = wait == Wait.EndOfFrame && !loop.Ending ? loop.FrameNumber : loop.FrameNumber + 1;
        waitsFor = wait is IEnumerator inner ? new Inner(loop.Routines.Start(inner)) : wait;
        if (wait is Wait timed)
            due = loop.Time + timed.Length;
        else if (waitsFor is not (null or IAwaited or Inner or Task))
            throw new InvalidOperationException($"A routine cannot wait for {wait}.");
    }

    bool IsOver(object? wait) =>
        wait switch
        {
            null => true,
            Wait { Condition: { } holds } => holds(),
            Wait => loop.Time > due - 1e-6,
            IAwaited other => other.Done,
            Inner inner => inner.Routine.Done,
            Task task => task.IsCompleted,
            _ => true,
        };

    /// <summary>Steps that this routine started itself: they end with it.</summary>
    sealed record Inner(Routine Routine);
}
