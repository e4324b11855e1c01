using System.Collections;

namespace Brindlex.App;

/// <summary>
/// The root of the running game: what all scenes share. Its life, in order: <see cref="Initialize"/> before the first
/// scene; <see cref="OnGameLoad"/> after sign-in; <see cref="TransitionToScene"/> and <see cref="OnApplicationPause"/>
/// any number of times; <see cref="Shutdown"/>, after which it can start again, also on another data folder.
/// </summary>
public static partial class Vesker
{
    const float UploadTimeout = 10;
    const int TargetFrameRate = 60;

    sealed class State
    {
        public Stage? CurrentStage { get; set; }
        public Parameters? CurrentGameParameters { get; set; }
        public ClubBonusGameDetails? CurrentBonusGameDetails { get; set; }
        public bool StoresLoaded { get; set; }
    }

    sealed class RunState
    {
        /// <summary>Views that outlive a wipe read it while the stores load, after which it is replaced.</summary>
        public User? User { get; set; }
        public Push? PushNotifications { get; set; }
        public VideoSettings? IntendedVideoSettings { get; set; }
        public DateTime NextCheckTime { get; set; }
        public DateTime LastTransitionTime { get; set; }
    }

    static RunState ThisRun => Lifetime.Run.Of<RunState>();

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>The application was paused (true) or has resumed (false).</summary>
    public static event Action<bool>? PauseChanged;

    public static bool Initialized { get; private set; }
    public static ISceneLoader? Scenes { get; set; }
    public static DateTime LastTransitionTime => ThisRun.LastTransitionTime;

    public static Push? PushNotifications => ThisRun.PushNotifications;
    public static VideoSettings? IntendedVideoSettings => ThisRun.IntendedVideoSettings;

    public static bool HasUser => ThisRun.User != null;

    /// <summary>The signed-in player; a new object after every load of the stores.</summary>
    public static User User
    {
        get => ThisRun.User ?? throw new InvalidAccessException("There is no user before the stores are loaded.");
        set => ThisRun.User = value;
    }

    /// <summary>How the next or the current match is launched.</summary>
    public static Parameters? CurrentGameParameters
    {
        get => Held.CurrentGameParameters;
        set => Held.CurrentGameParameters = value;
    }

    /// <summary>The club's bonus board that is being played.</summary>
    public static ClubBonusGameDetails? CurrentBonusGameDetails
    {
        get => Held.CurrentBonusGameDetails;
        set => Held.CurrentBonusGameDetails = value;
    }

    public static Stage CurrentStage
    {
        get
        {
            if (CurrentGameParameters?.Stage is { } launched)
                return launched;
            Held.CurrentStage =
                StageStore.All().Find(stage => stage.DropsCollectibles && stage.EnablePowerUps && stage.ShufflerEnabled)
                ?? Held.CurrentStage;
            return Held.CurrentStage ?? StageStore.FirstNonSpecialStage();
        }
    }

    /// <summary>Brings the services up; does nothing when they are.</summary>
    /// <param name="serverUrl">Where the program's own server listens; left out when the build names a server.</param>
    public static void Initialize(string? serverUrl = null)
    {
        if (Initialized)
            return;
        CultureManager.Setup();
        ExceptionHandlers.Register();

        ThisRun.IntendedVideoSettings = new(TargetFrameRate, World.WaitsForDisplay ? 1 : 0);
        Initialized = true;

        LocalNotifications.Initialize();
        MigrationManager.AddMigrations();
        TranslationStore.StaleLoad();
        UserDataStore.Load();

        var environment =
            BuildSettings.GetActiveEnvironment() ?? throw new InvalidAccessException("No build environment is active.");
        if (serverUrl != null)
        {
            environment.Host = serverUrl.TrimEnd('/');
            environment.Subdomain = "";
            environment.Port = 80;
            environment.CormetEndpoint = environment.Url + "/collector";
        }
        Settings.Endpoint = environment.Url;
        WebController.Initialize(environment.PlatformWebHost);
        ThisRun.PushNotifications = new(new BrindlexPushConfig(environment));
        ThisRun.PushNotifications.RequestPermission();
        NetworkManager.Initialize("/api/client_event");
        RemoteDataStore.Initialize();
        UpdateEnforcer.Initialize();
        InvalidAccountHandler.Initialize();
        DeviceMutexHandler.Initialize();
        InstallAttribution.Setup(environment.AttributionAppToken, environment.AttributionEnvironment);
        BrindlexLoggerConfig.Setup();
        VornSubroutineController.RunEveryFrame();
    }

    /// <param name="onAdsInitialized">Runs once advertisements are ready, or have been given up waiting for.</param>
    public static void OnGameLoad(Action? onAdsInitialized = null)
    {
        ForceReload();
        AssetBundleManager.Initialize(
            SettingStore.GetInt("asset_bundle_expiration_time"),
            SettingStore.GetInt("asset_bundle_max_total_cache_size")
        );
        if (Feature.Enabled(Feature.OptimizeAssetBundleDownloads))
            AssetBundleDownloader.LoadOrDownloadUpTo(new LevelBasedDownloadRequirement(User.Level));
        else
            AssetBundleDownloader.LoadOrDownloadAll();
        CheckOnline();
        AppTrackingTransparencyHelper.UpdateFacebookTracking();
        if (AdManager.Initialized)
        {
            onAdsInitialized?.Invoke();
        }
        else
        {
            AdManager.Initialize(PravoInterface.Initialize(onAdsInitialized));
            BrindlexLogger.EndGameAdLoadStart();
            BrindlexLogger.RewardedAdRequest("game_load");
        }
        UserCountryDetector.SaveCountryCodeIfApplicable();
        CommandStore.AllowProcessing();
        InboxReadMessageTrackerService.Initialize();
        BrindlexInboxService.Initialize();
        BrindlexInboxService.RetrieveInboxMessages();
    }

    /// <summary>The way to change scenes: data that was downloaded meanwhile takes effect between two of them.</summary>
    public static void TransitionToScene(string scene)
    {
        var justStarted = ThisRun.User?.JustStarted ?? true;
        var newReferenceData = ReferenceDataUpdater.ApplyPendingUpdate();
        var newPlayerData = RemoteDataStore.ApplyDownloadData(force: justStarted);
        if (newReferenceData || newPlayerData)
            ForceReload();

        if (UpdateEnforcer.CurrentVersionIsOutOfDate)
        {
            UpdateEnforcer.DoForceUpdate();
            return;
        }
        ThisRun.LastTransitionTime = SystemTime.Now;
        Scenes?.FadeInToNextLevel(scene);
    }

    /// <summary>For the dead ends: no fade, and no pending data is applied.</summary>
    public static void LoadScene(string scene) => Scenes?.Load(scene);

    /// <summary>Succeeds when the player's changes have reached the server. While uploads are paused, neither is called.</summary>
    public static void CheckAuth(Action onSuccess, Action? onFailure = null)
    {
        World.Run(UploadWhenFree());

        // An upload that is asked for while another request is under way is never answered.
        IEnumerator UploadWhenFree()
        {
            if (RemoteDataStore.Syncing)
                yield return Wait.Until(() => !RemoteDataStore.Syncing);
            RemoteDataStore.UploadData(
                false,
                result =>
                {
                    if (result == RequestResult.Success)
                        onSuccess();
                    else
                        onFailure?.Invoke();
                },
                UploadTimeout
            );
        }
    }

    /// <summary>Hears a reply event until the game shuts down.</summary>
    public static void Listen(string eventName, Action<NetworkDataEvent> handler)
    {
        NetworkManager.AddListener(eventName, handler);
        Lifetime.Run.OnEnd(() => NetworkManager.RemoveListener(eventName, handler));
    }

    public static void OnApplicationPause(bool paused)
    {
        LocalNotificationManager.Instance.UpdateScheduledNotifications(paused);
        PauseChanged?.Invoke(paused);
        if (!paused)
        {
            SystemTime.RemoveServerTime();
            BrindlexLogger.ServerTimeLost();
        }
        if (!ReferenceDataStore.Loaded || !AuthenticationStore.IsAuthenticated)
            return;

        if (paused)
        {
            RemoteDataStore.UploadData(false, null, UploadTimeout);
            // The upload leaves only once its rows are stored, and the program may be about to end.
            Database.Flush();
            if (HasServerTime && Feature.Enabled(Feature.ChurnedReward))
                ChurnedRewardsHelper.LastPlayedOnlineTime = Tollver.StringFromDate(SystemTime.Now);
            SessionStore.LastPlayedTime = SystemTime.Now;
        }
        else
        {
            ReferenceDataUpdater.BackgroundUpdate();
            CommandStore.GetCommands();
            CheckOnline();
            SessionStore.ClearTimedDataIfApplicable();
            BrindlexInboxService.RetrieveInboxMessages();
        }
    }

    /// <summary>Writes what is still queued and forgets the player. The world's routines are its host's to end.</summary>
    public static void Shutdown()
    {
        if (!Initialized)
            return;
        BrindlexLoggerConfig.Shutdown();

        UnloadStores();

        VornSubroutineController.Get()?.Cleanup();

        Lifetime.EndRun();
        Database.Close();
        QueuedFiles.Flush();

        SystemTime.RemoveServerTime();
        ExceptionHandlers.Unregister();
        Initialized = false;
    }
}
