using System.Collections;

namespace Brindlex.Engine;

/// <summary>
/// What a routine can wait for: <c>yield return Wait.Seconds(2)</c>. Besides these it can yield null (the next frame),
/// another routine, a tween, a clip, steps of its own, or a task.
/// </summary>
public sealed class Wait
{
    internal readonly double Length;
    internal readonly Func<bool>? Condition;

    Wait(double length, Func<bool>? condition = null)
    {
        Length = length;
        Condition = condition;
    }

    /// <summary>Seconds of <see cref="World.Time"/>; at least until the next frame.</summary>
    public static Wait Seconds(double seconds) => new(seconds);

    /// <summary>Until this frame is drawn and every position is settled.</summary>
    public static Wait EndOfFrame { get; } = new(0);

    /// <summary>Starts something that calls back when it is over, and waits for that call.</summary>
    public static Wait ForCallback(Action<Action> start)
    {
        var done = false;
        start(() => done = true);
        return Until(() => done);
    }

    /// <summary>Until the condition holds; asked once a frame.</summary>
    public static Wait Until(Func<bool> condition) => new(0, condition);

    internal static bool IsNone(double seconds) => seconds < 1e-5;

    internal static IEnumerator Then(double seconds, Action action)
    {
        yield return Seconds(seconds);
        action();
    }

    internal static IEnumerator Every(double seconds, Action action, double first)
    {
        if (!IsNone(first))
            yield return Seconds(first);
        var pause = Seconds(seconds);
        while (true)
        {
            action();
            yield return pause;
        }
    }
}
