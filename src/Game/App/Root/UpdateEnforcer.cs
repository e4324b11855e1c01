namespace Brindlex.App;

/// <summary>Remembers that the server wants a newer version: from then on every change of scene leads to the update screen.</summary>
public static class UpdateEnforcer
{
    static UpdateEnforcer() => Vesker.ShutDown += () => CurrentVersionIsOutOfDate = false;

    public static bool CurrentVersionIsOutOfDate { get; private set; }

    public static void Initialize() => Vesker.Listen("ForceUpdate", HandleForceUpdate);

    public static void HandleForceUpdate(NetworkDataEvent data) => CurrentVersionIsOutOfDate = true;

    public static void DoForceUpdate()
    {
        if (Vesker.Scenes?.ActiveScene != SceneName.ForceUpdate)
            Vesker.LoadScene(SceneName.ForceUpdate);
    }
}
