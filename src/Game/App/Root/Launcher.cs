namespace Brindlex.App;

/// <summary>Puts the game together in a running world: the one place that knows all scenes. The program and the tests both start here.</summary>
public static class Launcher
{
    /// <summary>
    /// From any thread, before the start: reads the shipped catalogue and drops it. Most of a first reading is getting the reader
    /// ready, which is then not done while the player watches.
    /// </summary>
    public static void WarmUp() => ReferenceData.Parse(Shipped.Bytes("refData.json"));

    /// <param name="serverUrl">Left out when the build names a server.</param>
    public static void Start(string? serverUrl)
    {
        Scenes.Register(SceneName.Splash, () => new SplashController());
        Scenes.Register(SceneName.Game, () => new GameController());
        Scenes.Register(SceneName.Lobby, () => new LobbyController());
        Scenes.Register(SceneName.ForceUpdate, () => new ForceUpdateController());
        Scenes.Register(SceneName.ForceRestart, () => new ForceRestartController());

        Vesker.Initialize(serverUrl);
        World.PauseChanged += Vesker.OnApplicationPause;
        World.FocusChanged += BrindlexLogger.OnApplicationFocus;
        World.Quitting += Vesker.Shutdown;
        World.Keep(new TabRing());
        ConsoleCommands.Awaken();
        LevelManager.Instance.Load(SceneName.Splash);
    }

    /// <summary>Quits without the usual pause. Nothing more is uploaded, and a match under way is refunded as after a crash.</summary>
    public static void BreakOff()
    {
        World.PauseChanged -= Vesker.OnApplicationPause;
        World.Quit();
    }
}
