namespace Brindlex.App;

/// <summary>The base of every controller. Whichever scene the program starts in, the game's root is up before its logic runs.</summary>
public abstract class BaseController : Node
{
    // A component hears of its creation before its node, so no controller has to remember a call to its base.
    protected BaseController() => AddComponent(new Singletons());

    public static void InitializeSingletons()
    {
        Vesker.Initialize();
        Vesker.Scenes = LevelManager.Instance;
    }

    /// <summary>Is dropped during another change, before that could reload the stores under a scene that is still shown.</summary>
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
