namespace Brindlex.App;

/// <summary>The base of every controller. Whichever scene the program starts in, the game's root is up before its logic runs.</summary>
public abstract class BaseController : Node
{
    // Components are created before their node, so Singletons starts the root without any controller calling its base.
    protected BaseController() => AddComponent(new Singletons());

    public static void InitializeSingletons()
    {
        Vesker.Initialize();
        Vesker.Scenes = LevelManager.Instance;
    }

    /// <summary>
    /// Ignored while another scene change runs: it could reload the stores under a scene that is still shown.
    /// </summary>
    public static void TransitionToScene(string scene)
    {
        if (!LevelManager.Instance.IsTransitioning)
            Vesker.TransitionToScene(scene);
    }

    sealed class Singletons : Component
    {
        protected override void Created() => InitializeSingletons();
    }
}
