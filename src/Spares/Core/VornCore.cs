/*
 * Forwards the steps of a game's life to the registered controllers, in order of registration.
 * Created stores the instance, subscribes to World's pause and quit events and calls Create, which
 * registers the subroutine controller; Destroyed unsubscribes and cleans up. Initialize is not
 * called here, and until it has run, updates, pauses and quitting are held back by the initialized
 * flag. Controller steps run through Each, which catches what they throw.
 */
namespace Brindlex.Core;

/// <summary>Takes a list of controllers through their life. One that throws is logged and does not stop the others.</summary>
public class VornCore : Node
{
    sealed class State
    {
        public VornCore? Self { get; set; }
        public bool ErrorShown { get; set; }
    }

    readonly List<VornController> controllers = [];
    bool initialized;

    static State Held => Lifetime.Run.Of<State>();

    public static VornCore? Instance
    {
        get
        {
            if (Held.Self.Exists())
                return Held.Self;
            // ErrorShown is set after the first miss, so code that asks again and again logs one
            // message per State.
            if (!Held.ErrorShown)
                Log.Info("Error VornCore has not been created yet!");
            Held.ErrorShown = true;
            return null;
        }
    }

    public VornSubroutineController? SubroutineController { get; private set; }

    /// <summary>
    /// An override that leaves out this base call leaves SubroutineController null.
    /// </summary>
    public virtual void Create() => RegisterController(SubroutineController = new());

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
        // Set even if a controller threw, so the result is true in either case and failures show
        // only in the log.
        return initialized = true;
    }

    /// <summary>False when a controller threw; their return values are ignored.</summary>
    public virtual bool LoadContent(Action? onLoadComplete)
    {
        var loaded = Each(controller => controller.LoadContent());
        // Runs after a failed load as well; only the return value tells the two apart.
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

    public virtual void OnGamePaused(bool paused) { }

    public virtual void OnGameQuit() { }

    public virtual void OnGameFocus(bool focus) { }

    protected override void Created()
    {
        // Comes before Create, so that code run by Create can already ask for Instance.
        Held.Self = World.Keep(this);
        World.PauseChanged += HearPause;
        World.Quitting += HearQuit;
        Create();
    }

    protected override void Update() => UpdateGame(World.Delta);

    protected override void Destroyed()
    {
        // World's events would otherwise keep the destroyed core referenced and go on calling it.
        World.PauseChanged -= HearPause;
        World.Quitting -= HearQuit;
        Cleanup();
    }

    void HearPause(bool paused)
    {
        if (initialized)
            OnGamePaused(paused);
    }

    void HearQuit()
    {
        if (initialized)
            OnGameQuit();
    }

    bool Each(Action<VornController> step)
    {
        var allWell = true;
        // Walks a copy, because a step may register another controller, and changing the list
        // during the loop would throw. The newcomer misses the step in progress.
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
