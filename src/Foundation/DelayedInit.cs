namespace Brindlex;

/// <summary>Makes what the first picture need not wait for, and keeps it beside the scenes. Only the first of a run does.</summary>
public sealed class DelayedInit(params Func<Node>[] deferredObjects)
{
    sealed class State
    {
        public bool Initialized { get; set; }
    }

    public void Init()
    {
        var held = Lifetime.Run.Of<State>();
        if (held.Initialized)
            return;
        held.Initialized = true;
        foreach (var make in deferredObjects)
            World.Keep(make());
    }
}
