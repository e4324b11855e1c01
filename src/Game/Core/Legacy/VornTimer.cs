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
    public static void InvokeRepeating(float seconds, Action callback) => SetTimeout(seconds, callback);

    /// <summary>Calls back after every wait, for as long as the answer is yes.</summary>
    public static void RepeatWhile(float seconds, Func<bool> callback) =>
        SetTimeout(
            seconds,
            () =>
            {
                if (callback())
                    RepeatWhile(seconds, callback);
            }
        );

    public static IEnumerator SetTimeoutRoutine(float seconds, bool realTime, Action callback)
    {
        if (realTime)
            for (var end = World.RealTime + seconds; World.RealTime < end; )
                yield return null;
        else
        {
            while (seconds > 0)
            {
                seconds -= World.Delta;
                yield return null;
            }
        }
        callback();
    }
}
