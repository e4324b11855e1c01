/*
 * Runs each time-out as a routine that steps a VornDelay and calls back once the delay is over.
 * SetTimeout and InvokeRepeating count down by World.Delta, SetRealTimeTimeout compares with
 * World.RealTime. The starters return no handle, so a callback has to check for itself whether its
 * work is still wanted.
 */
using System.Collections;

namespace Brindlex.Core;

/// <summary>Time-outs on the older framework's runner. None calls back at once.</summary>
public static class VornTimer
{
    public static void SetTimeout(float seconds, Action callback) =>
        VornSubroutineController.StartRoutine(SetTimeoutRoutine(seconds, false, callback));

    public static void SetRealTimeTimeout(float seconds, Action callback) =>
        VornSubroutineController.StartRoutine(SetTimeoutRoutine(seconds, true, callback));

    /// <summary>Despite its name it calls back once.</summary>
    public static void InvokeRepeating(float seconds, Action callback) =>
        VornSubroutineController.StartRoutine(RepeatingRoutine(seconds, callback));

    public static IEnumerator RepeatingRoutine(float seconds, Action callback) =>
        SetTimeoutRoutine(seconds, false, callback);

    public static IEnumerator SetTimeoutRoutine(float seconds, bool realTime, Action callback)
    {
        var delay = new VornDelay(seconds, realTime);
        // With 0.05 seconds and frames of 0.02, Run is true at 0.05, 0.03 and 0.01 left, so three
        // yields precede the callback.
        while (delay.Run())
            yield return null;
        callback();
    }
}
