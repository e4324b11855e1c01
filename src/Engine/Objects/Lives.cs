namespace Brindlex.Engine;

/// <summary>
/// The behaviours that are still to be started, those that get frame calls, and the nodes to destroy at the end of the
/// frame.
/// </summary>
sealed class Lives
{
    readonly List<Behaviour> unstarted = [],
        framed = [];
    readonly List<Node> toDestroy = [];

    public void Enter(Behaviour behaviour, bool needsStart, bool wantsFrames)
    {
        if (needsStart)
            unstarted.Add(behaviour);
        if (!wantsFrames || behaviour.GetsFrames)
            return;
        behaviour.GetsFrames = true;
        framed.Add(behaviour);
    }

    public void DestroyAtFrameEnd(Node node) => toDestroy.Add(node);

    public void StartNew()
    {
        for (var i = 0; i < unstarted.Count; i++)
            unstarted[i].StartOnce();
        unstarted.Clear();
    }

    public void FrameCalls()
    {
        var count = framed.Count;
        for (var i = 0; i < count; i++)
            framed[i].FrameCall(Behaviour.Call.Update);
        for (var i = 0; i < count; i++)
            framed[i].FrameCall(Behaviour.Call.LateUpdate);
        framed.RemoveAll(static behaviour => !(behaviour.GetsFrames = behaviour.Live));
    }

    public void BuryDoomed()
    {
        for (var i = 0; i < toDestroy.Count; i++)
            toDestroy[i].FinishDestroying();
        toDestroy.Clear();
    }
}
