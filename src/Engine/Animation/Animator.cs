namespace Brindlex.Engine;

/// <summary>
/// Named clips, of which one plays at a time: <c>new Animator { ["PopIn"] = new Clip(.3f)..., ["Hide"] = ... }</c>.
/// A clip shows its first values when it is entered and makes its first step in the next frame. One that reaches its end
/// says so exactly once; one that is cut off, by another or by the node's deactivation, does not.
/// </summary>
public sealed class Animator : Component
{
    sealed class Playing(string name, Clip clip, Action? ended) : IAwaited
    {
        public readonly string Name = name;
        public readonly Clip Clip = clip;
        public Action? Ended = ended;
        public float Time;
        public int NextEvent;
        public long EnteredIn;
        public double SteppedAt;

        public bool Done { get; set; }
    }

    readonly Dictionary<string, Clip> clips = [];
    readonly List<Playing> held = [];
    Playing? playing;
    bool listed;

    public Clip this[string name]
    {
        get => clips[name];
        set => clips[name] = value;
    }

    /// <summary>The clip that is entered whenever the node becomes active, unless a trigger is waiting.</summary>
    public string? Entry { get; init; }

    /// <summary>The clip that plays or played last.</summary>
    public string? State { get; private set; }
    public bool IsPlaying => playing != null;
    public float Speed { get; set; } = 1;

    /// <summary>The lengths of all clips together, whatever the speed.</summary>
    public float TotalTime => clips.Values.Sum(clip => clip.Seconds);

    /// <summary>How long the clip takes at the present speed; 0 if there is none.</summary>
    public float TimeForClip(string name) => clips.TryGetValue(name, out var clip) ? clip.Seconds / Math.Abs(Speed) : 0;

    /// <summary>
    /// Enters the clip of that name: at once, or when the node is active and the clip before lets it. A routine can wait for
    /// the result, which is done when the clip has ended or been cut off.
    /// </summary>
    /// <param name="ended">Called after the clip's own end event, this once.</param>
    public IAwaited Trigger(string name, Action? ended = null)
    {
        if (!clips.TryGetValue(name, out var clip))
        {
            Log.Error($"{this} has no clip \"{name}\".");
            clip = new();
        }
        var next = new Playing(name, clip, ended);
        if (Live && playing is not { Clip.PlaysOut: true })
        {
            Enter(next);
            return next;
        }
        if (held.Find(other => other.Name == name) is { } waiting)
        {
            waiting.Ended += ended;
            return waiting;
        }
        held.Add(next);
        return next;
    }

    /// <summary>Takes back a trigger that is still held.</summary>
    public void ResetTrigger(string name) => held.RemoveAll(waiting => waiting.Name == name && (waiting.Done = true));

    /// <summary>Cuts the clip off where it is and drops the held triggers.</summary>
    public void Stop()
    {
        CutOff();
        foreach (var waiting in held)
            waiting.Done = true;
        held.Clear();
    }

    protected override void Activated()
    {
        if (!listed)
            World.Loop.Animators.Add(this);
        listed = true;
        if (held.Count == 0 && Entry != null)
            Trigger(Entry);
        EnterHeld();
    }

    protected override void Deactivated()
    {
        Stop();
        State = null;
    }

    internal static void StepAll(Loop loop)
    {
        var all = loop.Animators;
        for (int i = 0, count = all.Count; i < count; i++)
        {
            try
            {
                all[i].Step(loop);
            }
            catch (Exception error)
            {
                all[i].CutOff();
                Log.Error(error);
            }
        }
        all.RemoveAll(static animator => !(animator.listed = animator.Live));
    }

    void CutOff()
    {
        playing?.Done = true;
        playing = null;
    }

    void Enter(Playing next)
    {
        CutOff();
        playing = next;
        State = next.Name;
        next.EnteredIn = World.Loop.FrameNumber;
        next.SteppedAt = World.Time;
        next.Clip.ShowStart();
    }

    // Held triggers play one after the other while their clips are marked Clip.PlayOut; otherwise the last one wins.
    void EnterHeld()
    {
        while (held.Count > 0 && playing is not { Clip.PlaysOut: true })
        {
            var next = held[0];
            held.RemoveAt(0);
            Enter(next);
        }
    }

    void Step(Loop loop)
    {
        if (playing is not { Clip: var clip } now || now.EnteredIn == loop.FrameNumber)
            return;
        var before = now.Time;
        var reached = before + (float)(loop.Time - now.SteppedAt) * Math.Abs(Speed);
        now.SteppedAt = loop.Time;
        now.Time = reached > clip.Seconds - 1e-5f ? clip.Seconds : reached;
        clip.Show(before, now.Time);
        while (playing == now && now.NextEvent < clip.Events.Count && clip.Events[now.NextEvent].Time <= now.Time)
            Raise(clip.Events[now.NextEvent++].Action);
        if (playing == now && now.Time >= clip.Seconds)
            End(now, Math.Max(0, reached - clip.Seconds));
    }

    void End(Playing now, float beyond)
    {
        var clip = now.Clip;
        var ended = now.Ended;
        now.Done = true;
        now.Ended = null;
        if (clip.Loops && held.Count == 0)
        {
            now.Time = clip.Seconds > 0 ? beyond % clip.Seconds : 0;
            now.NextEvent = 0;
        }
        else
            playing = null;
        EnterHeld();
        Raise(clip.Ended);
        Raise(ended);
    }

    // An error in one listener must not stop the end event from being raised: the game waits for it.
    static void Raise(Action? action)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
    }
}
