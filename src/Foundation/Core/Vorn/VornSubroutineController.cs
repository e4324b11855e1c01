using System.Collections;

namespace Brindlex.Core;

/// <summary>Advances each of its routines by one step an update, whatever they yield. The newest runner serves the whole program.</summary>
public sealed class VornSubroutineController : VornController
{
    static VornSubroutineController? self;

    readonly List<VornSubroutine> activeSubroutines = [];

    public VornSubroutineController() => self = this;

    public static VornSubroutineController? Get() => self;

    public static bool IsAvailable() => self != null;

    /// <summary>Makes a runner that is updated once a frame for as long as the world lasts.</summary>
    public static void RunEveryFrame() => World.Run(new VornSubroutineController().Frames());

    public static void StartRoutine(IEnumerator routine)
    {
        if (self == null)
            Log.Warning("Error VornSub not available!");
        else
            self.Start(routine);
    }

    /// <summary>Its first step comes with the next update.</summary>
    public void Start(IEnumerator routine) => activeSubroutines.Add(new(routine));

    public override void Update(float deltaTime)
    {
        // A step may change the list.
        for (var i = activeSubroutines.Count - 1; i >= 0; i--)
            if (i < activeSubroutines.Count && !Step(activeSubroutines[i]) && i < activeSubroutines.Count)
                activeSubroutines.RemoveAt(i);
    }

    public override void Cleanup()
    {
        activeSubroutines.Clear();
        base.Cleanup();
    }

    static bool Step(VornSubroutine routine)
    {
        try
        {
            return routine.Run();
        }
        catch (Exception error)
        {
            Log.Info(error.ToString());
            return false;
        }
    }

    IEnumerator Frames()
    {
        while (true)
        {
            yield return null;
            Update(World.Delta);
        }
    }
}
