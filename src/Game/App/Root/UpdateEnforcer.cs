namespace Brindlex.App;

/// <summary>Remembers that the server wants a newer version: from then on every change of scene leads to the update screen.</summary>
public static class UpdateEnforcer
{
    sealed class State
    {
        public bool CurrentVersionIsOutOfDate { get; set; }
    }

    static State Held => Lifetime.Run.Of<State>();

    public static bool CurrentVersionIsOutOfDate => Held.CurrentVersionIsOutOfDate;

    public static void Initialize() => Vesker.Listen("ForceUpdate", HandleForceUpdate);

    public static void HandleForceUpdate(NetworkDataEvent data) => Held.CurrentVersionIsOutOfDate = true;

    public static void DoForceUpdate()
    {
        if (Vesker.Scenes?.ActiveScene != SceneName.ForceUpdate)
            Vesker.LoadScene(SceneName.ForceUpdate);
    }
}
