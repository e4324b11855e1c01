using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Brindlex.Engine;

/// <summary>What nodes and components share: a life, and routines that end with it.</summary>
public abstract class Behaviour
{
    /// <summary>Once, inside the call that first makes it active in a scene; children before their parent.</summary>
    protected virtual void Created() { }

    /// <summary>Whenever it becomes active in the scene and enabled. Pairs with <see cref="Deactivated"/>.</summary>
    protected virtual void Activated() { }

    /// <summary>Once, before its first <see cref="Update"/> and before it is first drawn.</summary>
    protected virtual void Started() { }

    /// <summary>Every frame; <see cref="World.Delta"/> is the frame's length.</summary>
    protected virtual void Update() { }

    /// <summary>Every frame, after everyone's <see cref="Update"/>.</summary>
    protected virtual void LateUpdate() { }

    /// <summary>The node's rectangle changed size.</summary>
    protected virtual void Resized() { }

    protected virtual void Deactivated() { }

    /// <summary>Once, at the end of the frame in which it was destroyed, if it was ever created.</summary>
    protected virtual void Destroyed() { }

    internal enum Call
    {
        Created,
        Activated,
        Started,
        Update,
        LateUpdate,
        Resized,
        Deactivated,
        Destroyed,
    }

    static readonly ConcurrentDictionary<Type, bool> wantsFrames = new();

    List<Routine>? routines;
    bool enabled = true,
        created,
        started;

    private protected Behaviour() { }

    /// <summary>
    /// Switches its own life-cycle calls on and off. A node is drawn all the same: that is <see cref="Node.Active"/>.
    /// </summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            Reconcile();
        }
    }

    internal abstract Node? Owner { get; }
    internal bool Live { get; private set; }
    internal bool IsDestroyed { get; private set; }
    internal bool GetsFrames { get; set; }

    /// <summary>
    /// Runs the steps at once up to their first wait, then on until they end or the node is deactivated or destroyed.
    /// On a node that is not active in a scene nothing runs.
    /// </summary>
    public Routine Run(IEnumerator steps)
    {
        var routine = new Routine(steps, World.Loop);
        if (IsDestroyed || Owner is not { ActiveInScene: true })
        {
            Log.Warning($"A routine of {this} was not started: it is not active in a scene.");
            routine.Stop();
            return routine;
        }
        routines ??= [];
        routines.RemoveAll(static old => old.Done);
        routines.Add(routine);
        return World.Loop.Routines.Start(routine);
    }

    /// <summary>A routine that calls back after so many seconds. With about none it calls at once, and there is no routine.</summary>
    public Routine? Schedule(double seconds, Action action)
    {
        if (!Wait.IsNone(seconds))
            return Run(Wait.Then(seconds, action));
        action();
        return null;
    }

    /// <summary>A routine that calls back now (or after <paramref name="first"/> seconds) and then every so many seconds.</summary>
    public Routine Repeat(double seconds, Action action, double first = 0) => Run(Wait.Every(seconds, action, first));

    public void StopRoutines()
    {
        if (routines == null)
            return;
        var stopping = routines;
        routines = null;
        foreach (var routine in stopping)
            routine.Stop();
    }

    /// <summary>
    /// Makes the life-cycle calls that are due after Active or Enabled changed. Any of them may change those again.
    /// </summary>
    internal void Reconcile()
    {
        if (!created && !IsDestroyed && Owner is { ActiveInScene: true })
        {
            created = true;
            Make(Call.Created);
        }
        var inScene = !IsDestroyed && Owner is { ActiveInScene: true };
        if (!inScene)
            StopRoutines();
        if (Live == (inScene && enabled))
            return;
        Live = !Live;
        if (Live)
            World.Loop.Lives.Enter(this, !started, wantsFrames.GetOrAdd(GetType(), OverridesFrameCalls));
        Make(Live ? Call.Activated : Call.Deactivated);
    }

    internal void StartOnce()
    {
        if (started || !Live)
            return;
        started = true;
        Make(Call.Started);
    }

    internal void FrameCall(Call call)
    {
        if (Live && started)
            Make(call);
    }

    internal void SizeChanged()
    {
        if (created && !IsDestroyed)
            Make(Call.Resized);
    }

    internal void EndLife()
    {
        if (IsDestroyed)
            return;
        enabled = false;
        Reconcile();
        StopRoutines();
        if (created)
            Make(Call.Destroyed);
        IsDestroyed = true;
    }

    void Make(Call call)
    {
        try
        {
            switch (call)
            {
                case Call.Created:
                    Created();
                    break;
                case Call.Activated:
                    Activated();
                    break;
                case Call.Started:
                    Started();
                    break;
                case Call.Update:
                    Update();
                    break;
                case Call.LateUpdate:
                    LateUpdate();
                    break;
                case Call.Resized:
                    Resized();
                    break;
                case Call.Deactivated:
                    Deactivated();
                    break;
                case Call.Destroyed:
                    Destroyed();
                    break;
            }
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
    }

    static bool OverridesFrameCalls(Type type) =>
        Overrides(type, nameof(Update)) || Overrides(type, nameof(LateUpdate));

    static bool Overrides(Type type, string name) =>
        type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic, [])?.DeclaringType != typeof(Behaviour);
}
