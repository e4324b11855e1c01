using System.Collections;

namespace Brindlex.Engine;

/// <summary>The routines of a world, in the order of their start.</summary>
sealed class Routines
{
    readonly List<Routine> all = [];

    public Routine Start(IEnumerator steps) => Start(new Routine(steps, World.Loop));

    public Routine Start(Routine routine)
    {
        routine.Continue();
        if (!routine.Done)
            all.Add(routine);
        return routine;
    }

    public void Step() => Walk(atEndOfFrame: false);

    public void StepAtEndOfFrame() => Walk(atEndOfFrame: true);

    public void Clear()
    {
        foreach (var routine in all.ToArray())
            routine.Stop();
        all.Clear();
    }

    // Callbacks may start and stop routines: new ones stand behind, ended ones leave after the walk.
    void Walk(bool atEndOfFrame)
    {
        for (int i = 0, count = all.Count; i < count; i++)
            if (all[i].WaitsForEndOfFrame == atEndOfFrame)
                all[i].Step();
        all.RemoveAll(static routine => routine.Done);
    }
}
