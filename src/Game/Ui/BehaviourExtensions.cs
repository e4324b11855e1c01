using System.Collections;

namespace Brindlex.Ui;

/// <summary>Waits that end with their node, beside its own <see cref="Behaviour.Schedule"/> and <see cref="Behaviour.Repeat"/>.</summary>
public static class BehaviourExtensions
{
    /// <summary>Calls back when so many frames have ended, this one being the first: sizes and positions are settled then.</summary>
    public static Routine OnFrameEnd(this Behaviour behaviour, Action callback, int frames = 1) =>
        behaviour.Run(FrameEnds(callback, frames));

    /// <summary>Calls back once, when the condition holds or the time has run out.</summary>
    public static Routine WaitUntil(
        this Behaviour behaviour,
        Func<bool> condition,
        Action? callback,
        float timeoutSeconds
    ) => behaviour.Run(Until(condition, callback, timeoutSeconds));

    /// <summary>A wait that, unlike a routine, also runs while the node is switched off. It ends no earlier than the next frame.</summary>
    public static Tween Delay(this Node node, float seconds, Action? then) =>
        new Tween(node, seconds, static _ => { }).Then(then);

    /// <summary>For late answers: does nothing if the node has been destroyed meanwhile.</summary>
    public static void SafeSetActive(this Node? node, bool active)
    {
        if (node.Exists())
            node.Active = active;
    }

    public static int GetActiveChildCount(this Node node)
    {
        var count = 0;
        foreach (var child in node.Children)
            if (child.Active)
                count++;
        return count;
    }

    static IEnumerator FrameEnds(Action callback, int frames)
    {
        for (; frames > 0; frames--)
            yield return Wait.EndOfFrame;
        callback();
    }

    static IEnumerator Until(Func<bool> condition, Action? callback, float timeoutSeconds)
    {
        while (!condition() && (timeoutSeconds -= World.Delta) > 0)
            yield return null;
        callback?.Invoke();
    }
}
