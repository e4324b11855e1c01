/*
 * Holds a list of controllers and runs each life-cycle step over it in order of registration. The
 * steps go through Each, which logs what a controller throws and moves on to the next.
 * Constructing the core publishes it as Instance and puts the subroutine controller first.
 * UpdateGame does nothing until Initialize has run.
 */
namespace Brindlex.Core;

/// <summary>Takes a list of controllers through their life. One that throws is logged and does not stop the others.</summary>
public class VornCore
{
    readonly List<VornController> controllers = [];
    bool initialized;

    public static VornCore? Instance { get; private set; }
    public VornSubroutineController SubroutineController { get; } = new();

    public VornCore()
    {
        Instance = this;
        controllers.Add(SubroutineController);
    }

    public bool IsInitialized() => initialized;

    public virtual bool IsOnline() => System.Net.NetworkInformation.NetworkInterface.GetIsNetworkAvailable();

    public virtual void RegisterController(VornController controller)
    {
        if (controllers.Contains(controller))
            Log.Info("Duplicate controller was not registered: " + controller);
        else
            controllers.Add(controller);
    }

    public virtual bool Initialize()
    {
        Each(controller => controller.Initialize());
        // Set whatever Each reports, so a controller that fails here does not hold back the
        // updates.
        return initialized = true;
    }

    /// <summary>False when a controller threw; what they answer is not looked at.</summary>
    public virtual bool LoadContent(Action? onLoadComplete)
    {
        var loaded = Each(controller => controller.LoadContent());
        // Runs after a failed load too; the caller learns of the failure from the return value.
        onLoadComplete.SafeInvoke();
        return loaded;
    }

    public virtual bool UpdateGame(float deltaTime)
    {
        if (initialized)
            Each(controller => controller.Update(deltaTime));
        return initialized;
    }

    public virtual void Cleanup() => Each(controller => controller.Cleanup());

    public void OnDataUpdated() => Each(controller => controller.OnDataUpdated());

    bool Each(Action<VornController> step)
    {
        var allWell = true;
        // Loops over a copy, so a step may register a controller without breaking the loop; the
        // newcomer joins in from the next step.
        foreach (var controller in controllers.ToList())
        {
            try
            {
                step(controller);
            }
            catch (Exception error)
            {
                Log.Error(error.ToString());
                allWell = false;
            }
        }
        return allWell;
    }
}
