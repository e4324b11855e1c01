using System.Collections;
using Brindlex.Analytics;
using Task = System.Threading.Tasks.Task;

namespace Brindlex.Launch;

/// <summary>Puts the game together in a running world: the one place that knows all scenes. The program and the tests both start here.</summary>
public static class Launcher
{
    /// <summary>
    /// Before the start, on other threads: reads the shipped reference data and drops it, and the build's version. Most of a first
    /// reading is getting the reader ready, which is then not done while the player watches.
    /// </summary>
    public static Task WarmUp() =>
        Task.WhenAll(
            Task.Run(() => ReferenceData.Parse(Shipped.Bytes("refData.json"))),
            Task.Run(() => BuildSettings.Version)
        );

    /// <param name="serverUrl">Left out when the build names a server.</param>
    /// <param name="firstScene">Any but the splash is for development. A player who has yet to sign in does so there first.</param>
    /// <param name="chosenServer">The address that the player has given in place of the usual server.</param>
    public static void Start(string? serverUrl, string firstScene = SceneName.Splash, string? chosenServer = null)
    {
        Scenes.Register(SceneName.Splash, () => new SplashController());
        Scenes.Register(SceneName.Game, () => new GameController());
        Scenes.Register(SceneName.Lobby, () => new LobbyController(LobbyFeatures.Create()));
        Scenes.Register(SceneName.MegaBoard, () => new MegaBoardController());
        Scenes.Register(SceneName.ForceUpdate, () => new ForceUpdateController());
        Scenes.Register(SceneName.ForceRestart, () => new ForceRestartController());
        Scenes.Register(SceneName.OtherServer, () => new OtherServerController());

        PowerUpKind.CheckAll();
        HomeServer.Here = chosenServer?.TrimEnd('/') ?? "";
        Vesker.Initialize(serverUrl);
        World.PauseChanged += Vesker.OnApplicationPause;
        World.PauseChanged += Attribution.OnApplicationPause;
        World.PauseChanged += _ => BrindlexLoggerConfig.Flush();
        World.FocusChanged += BrindlexLogger.OnApplicationFocus;
        // Or the next start would not know the server's copy for its own, and send everything again.
        World.Unfinished = () => RemoteDataStore.Syncing;
        World.Quitting += Vesker.Shutdown;
        ConsoleCommands.Awaken();
        World.Post(() => AppTrackingTransparencyHelper.ShowModal());
        if (firstScene == SceneName.Splash || !AuthenticationStore.KnowsAccount)
            LevelManager.Instance.Load(SceneName.Splash);
        else
            World.Run(StartWithoutSplash(firstScene));
    }

    /// <summary>Quits without the usual pause. Nothing more is uploaded, and a match under way is refunded as after a crash.</summary>
    public static void BreakOff()
    {
        World.PauseChanged -= Vesker.OnApplicationPause;
        World.Quit();
    }

    static IEnumerator StartWithoutSplash(string scene)
    {
        Vesker.OnGameLoad();
        yield return Wait.ForCallback(done => AuthenticationStore.Load(done, done));

        // A lobby shows only the events that it knows, and whose art is ready, as it starts.
        yield return Wait.ForCallback(done => ReferenceDataUpdater.Update(callbackAction: _ => done()));
        if (ReferenceDataUpdater.ApplyPendingUpdate())
            Vesker.ForceReload();
        AssetBundleDownloader.LoadOrDownloadAll();
        yield return Wait.Until(() => AssetBundleManager.PendingDownloads == 0);

        CheckDevelopmentModeSettings();
        LevelManager.Instance.Load(scene);
    }

    static void CheckDevelopmentModeSettings()
    {
        if (Preferences.GetInt("Debug_FastMode") != 1)
            return;
        var fade = FadeScreen.FadeTime;
        var view = GameController.ViewTransitionTime;
        var carousel = Carousel.TransitionTime;
        Lifetime.Run.OnEnd(() =>
        {
            FadeScreen.FadeTime = fade;
            GameController.ViewTransitionTime = view;
            Carousel.TransitionTime = carousel;
        });
        FadeScreen.FadeTime = GameController.ViewTransitionTime = Carousel.TransitionTime = .05f;
        SettingStore.Set("matchmaking_min_time", 0);
        SettingStore.Set("matchmaking_max_time", 0);
    }
}
