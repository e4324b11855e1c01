using System.Collections;

namespace Brindlex.App;

/// <summary>Changes scenes: covers the one that is left, passes through the loader, and loads the next, which uncovers itself.</summary>
public sealed class LevelManager : Node, ISceneLoader
{
    const string Loader = "Loader",
        DontLoadNextScene = "Debug_DontLoadNextScene";

    static LevelManager? instance;
    Routine? transition;

    static LevelManager() => Scenes.Register(Loader, () => new LoadingView());

    LevelManager() { }

    public static LevelManager Instance =>
        instance.Exists() && instance.Parent == World.Root ? instance : instance = World.Keep(new LevelManager());

    /// <summary>The shown scene's transitioner; null once it has begun to cover the screen.</summary>
    public Transitioner? Transitioner { get; set; }
    public bool IsTransitioning { get; private set; }
    public string? ActiveScene => Scenes.ActiveName;

    /// <summary>A request during a change is dropped.</summary>
    public void FadeInToNextLevel(string scene)
    {
        if (IsTransitioning)
            return;
        if (!Scenes.IsRegistered(scene))
            throw new ArgumentException($"There is no scene \"{scene}\".", nameof(scene));
        IsTransitioning = true;
        transition = Run(Change(scene));
    }

    /// <summary>
    /// A running scene change is cancelled, or it would lead away from the forced update or restart screen.
    /// </summary>
    public void Load(string scene)
    {
        transition?.Stop();
        ForgetCallbacks();
        Scenes.Load(scene);
    }

    protected override void Created() => Vesker.Scenes = this;

    protected override void Destroyed()
    {
        if (Vesker.Scenes == this)
            Vesker.Scenes = null;
    }

    static void ForgetCallbacks()
    {
        AdManager.Cleanup();
        MailboxMessageStore.Cleanup();
    }

    IEnumerator Change(string scene)
    {
        var staysInLoader = Preferences.GetInt(DontLoadNextScene, 0) == 1;
        try
        {
            if (!staysInLoader)
                BrindlexLogger.LoadingScreenStart(scene);
            var seconds = Transitioner?.Begin(1) ?? 0;
            Transitioner = null;
            EventManager.ClearUnAwoken();
            yield return Wait.Seconds(seconds);
            yield return Scenes.Load(Loader, additive: !staysInLoader && !DeviceInfoHelper.IsLowMemoryDevice);
            EventManager.ClearAllOnSceneLoad();
            GC.Collect();
            if (staysInLoader)
            {
                Preferences.Set(DontLoadNextScene, 0);
                yield break;
            }
            ForgetCallbacks();
            yield return Scenes.Load(scene);
        }
        finally
        {
            IsTransitioning = false;
        }
        BrindlexLogger.LoadingScreenEnd(scene);
    }
}
