namespace Brindlex.Engine;

/// <summary>
/// Tracks and events on one time line, written as a chain:
/// <c>new Clip(.4f).Scale(card, 0, 1, Ease.OutBack).Fade(card, 0, 1, end: .1f).At(.2f, Reveal).OnEnd(Finished)</c>.
/// A track runs from <c>start</c> to <c>end</c> in seconds, the whole clip unless told; before that it shows its first value.
/// </summary>
public sealed class Clip(float seconds = 0)
{
    readonly record struct Lane(float Start, float End, Ease Ease, Action<float> Apply);

    readonly List<Lane> lanes = [];
    readonly List<(float Time, Action Action)> events = [];

    public float Seconds => seconds;

    internal Action? Ended { get; private set; }
    internal bool Loops { get; private set; }
    internal bool PlaysOut { get; private set; }
    internal List<(float Time, Action Action)> Events => events;

    /// <summary>A track for any number: it calls back with each value.</summary>
    public Clip Track(
        Action<float> set,
        float from,
        float to,
        Ease ease = Ease.Linear,
        float start = 0,
        float? end = null
    ) => Add(t => set(float.Lerp(from, to, t)), ease, start, end);

    public Clip Fade(Node node, float from, float to, Ease ease = Ease.Linear, float start = 0, float? end = null) =>
        Track(alpha => node.Alpha = alpha, from, to, ease, start, end);

    public Clip Rotate(Node node, float from, float to, Ease ease = Ease.Linear, float start = 0, float? end = null) =>
        Track(degrees => node.Rotation = degrees, from, to, ease, start, end);

    public Clip Scale(Node node, Vec2 from, Vec2 to, Ease ease = Ease.Linear, float start = 0, float? end = null) =>
        Add(t => node.Scale = Vec2.Mix(from, to, t), ease, start, end);

    /// <summary>Moves the node's <see cref="Node.Offset"/>: zero is its place, y is up.</summary>
    public Clip Shift(Node node, Vec2 from, Vec2 to, Ease ease = Ease.Linear, float start = 0, float? end = null) =>
        Add(t => node.Offset = Vec2.Mix(from, to, t), ease, start, end);

    /// <summary>From scale 1 to another and back.</summary>
    public Clip Pulse(Node node, float scale, float start = 0, float? end = null) =>
        Add(t => node.Scale = 1 + (scale - 1) * float.SinPi(t), Ease.Linear, start, end);

    /// <summary>An event. It comes once each time round, however long the frames are.</summary>
    public Clip At(float time, Action action)
    {
        time = Math.Min(time, seconds);
        events.Insert(events.FindLastIndex(other => other.Time <= time) + 1, (time, action));
        return this;
    }

    /// <summary>Called when the clip reaches its end, a looping one each time; never when it is cut off.</summary>
    public Clip OnEnd(Action action)
    {
        Ended += action;
        return this;
    }

    public Clip Loop()
    {
        Loops = true;
        return this;
    }

    /// <summary>Is not cut off: a trigger is held until its end.</summary>
    public Clip PlayOut()
    {
        PlaysOut = true;
        return this;
    }

    /// <summary>Latest first, so that of several tracks on one value the earliest sets it last.</summary>
    internal void ShowStart()
    {
        for (var i = lanes.Count - 1; i >= 0; i--)
            lanes[i].Apply(0);
    }

    internal void Show(float before, float time)
    {
        foreach (var lane in lanes)
        {
            if (time < lane.Start || before > lane.End)
                continue;
            lane.Apply(lane.Ease.At(time >= lane.End ? 1 : (time - lane.Start) / (lane.End - lane.Start)));
        }
    }

    Clip Add(Action<float> apply, Ease ease, float start, float? end)
    {
        start = Math.Min(start, seconds);
        lanes.Insert(
            lanes.FindLastIndex(other => other.Start <= start) + 1,
            new(start, Math.Min(end ?? seconds, seconds), ease, apply)
        );
        return this;
    }
}
