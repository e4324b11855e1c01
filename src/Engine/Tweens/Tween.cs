namespace Brindlex.Engine;

/// <summary>
/// A value that moves over time. It makes its first step in the frame after the one that made it, reads its start value when
/// its delay ends, and ends on the exact end value. It runs on inactive nodes too and vanishes silently with a destroyed one.
/// A routine can wait for it: <c>yield return node.FadeTo(0, .3f)</c>.
/// </summary>
public sealed class Tween : IAwaited
{
    static int lastId;

    readonly Action<float> apply;
    readonly long bornIn;
    readonly double bornAt;
    Action? started;
    Func<float, float>? curve;
    int legs = 1;
    bool begun,
        pingPong,
        idle;

    /// <param name="apply">Given how far along it is: 0 at the start, 1 at the end.</param>
    public Tween(Node? target, float seconds, Action<float> apply, Ease ease = Ease.Linear)
    {
        Target = target;
        Seconds = seconds;
        Ease = ease;
        this.apply = apply;
        var loop = World.Loop;
        bornIn = loop.FrameNumber;
        bornAt = loop.Time;
        loop.Tweens.Add(this);
    }

    /// <summary>Unique in the process.</summary>
    public int Id { get; } = Interlocked.Increment(ref lastId);
    public Node? Target { get; }
    public float Seconds { get; }
    public float Delay { get; set; }
    public Ease Ease { get; set; }

    /// <summary>Its delay and its time, one way.</summary>
    public float Duration => Delay + Seconds;

    /// <summary>The completion, to read or replace; <see cref="Then"/> adds to it.</summary>
    public Action? OnComplete { get; set; }

    /// <summary>Completed or cancelled.</summary>
    public bool Done { get; private set; }

    /// <summary>Reads the start value.</summary>
    internal Action? Prepare { get; init; }

    /// <summary>The running tween of that id.</summary>
    public static Tween? Find(int id) => World.Loop.Tweens.Find(id);

    public Tween After(float delay)
    {
        Delay = delay;
        return this;
    }

    public Tween Eased(Ease ease)
    {
        Ease = ease;
        return this;
    }

    public Tween Eased(Func<float, float> ownCurve)
    {
        curve = ownCurve;
        return Eased(Ease.Custom);
    }

    /// <summary>Called when the delay ends.</summary>
    public Tween OnStart(Action action)
    {
        started += action;
        return this;
    }

    /// <summary>Called on completion, after what was given before. Null is skipped.</summary>
    public Tween Then(Action? action)
    {
        OnComplete += action;
        return this;
    }

    /// <summary>There and back so many times, each taking twice its time; without a count, for ever.</summary>
    public Tween PingPong(int count = -1)
    {
        pingPong = true;
        legs = count < 1 ? int.MaxValue : count * 2;
        return this;
    }

    /// <summary>From the start again so many times in all; without a count, for ever.</summary>
    public Tween Loop(int count = -1)
    {
        pingPong = false;
        legs = count < 1 ? int.MaxValue : count;
        return this;
    }

    /// <summary>Marks breathing, twinkling and the like: all such motion steps together in every third frame.</summary>
    public Tween Idle()
    {
        idle = true;
        return this;
    }

    /// <summary>Leaves the value where it is. Does nothing once it is done.</summary>
    public void Cancel(bool callOnComplete = false)
    {
        if (Done)
            return;
        Done = true;
        if (callOnComplete)
            OnComplete?.Invoke();
    }

    internal void Step(Loop loop)
    {
        if (Target is { IsDestroyed: true })
            Done = true;
        if (Done || loop.FrameNumber == bornIn || idle && !loop.IdleFrame)
            return;
        var elapsed = loop.Time - bornAt - Delay;
        if (elapsed < -1e-6)
            return;
        if (!begun)
        {
            begun = true;
            started?.Invoke();
            if (Done)
                return;
            Prepare?.Invoke();
        }
        if (elapsed < (double)Seconds * legs - 1e-6)
        {
            var way = Math.Max(0, elapsed) / Seconds;
            var part = (float)(way % 1);
            Show(pingPong && (long)way % 2 == 1 ? 1 - part : part);
            return;
        }
        Show(pingPong ? 0 : 1);
        Cancel(callOnComplete: true);
    }

    void Show(float part) => apply(Ease == Ease.Custom && curve != null ? curve(part) : Ease.At(part));
}
