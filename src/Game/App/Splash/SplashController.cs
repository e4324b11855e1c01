/*
 * Runs the start-up as a checklist: waitingFor holds what still stands between the player and the
 * next scene, and the last entry to go changes the scene. Started wires the view and begins
 * signing in; ProfileSetupSuccess shows the play button and starts the bulk update, so the press
 * and the update may finish in either order. A successful update applies the player's data, may
 * add asset bundles to the list and then strikes itself off through RequirementComplete. A failed
 * one leaves its entry in place and turns the play button into a retry.
 */
using System.Collections;

namespace Brindlex.App;

/// <summary>
/// The first scene: signs the player in, brings reference data and player data up to date, loads the game, and leaves for the
/// lobby or the tutorial once nothing is left to wait for.
/// </summary>
public sealed partial class SplashController : MasterController
{
    public enum StartRequirement
    {
        BulkUpdate,
        PressPlay,
        LoadAssetBundles,
        GooglePlayAutoLink,
        AdManagerInitialized,
    }

    sealed class Timeouts
    {
        public float General { get; set; } = 30;
        public float ReferenceData { get; set; } = 40;
    }

    const float MaxSecondsToShowTroubleshootButton = 10;

    readonly SplashView splashView;
    readonly SplashModals modals;
    readonly List<StartRequirement> waitingFor =
    [
        StartRequirement.BulkUpdate,
        StartRequirement.PressPlay,
        StartRequirement.AdManagerInitialized,
    ];
    /// <summary>
    /// While updating is true, a press of the play button is only noted and starts no second
    /// update.
    /// </summary>
    bool firstAuthOnDevice,
        updating;
    /// <summary>
    /// The routine that follows the downloads, kept so that a failed update or another press can
    /// stop it before a new one runs.
    /// </summary>
    Routine? progress;

    public SplashController()
        : base(new Curtain { UsableWhileParting = true, LongestCovering = .5f }) =>
        Children = [splashView = new SplashView(), modals = new SplashModals()];

    protected override void Started()
    {
        splashView.Initialize(ShowCustomerSupportModal);
        splashView.PlayButton.SetAction(EnterGameButtonPressed);
        BeginSignIn();
        new DelayedInit(() => new KeyRing()).Init();
        Schedule(MaxSecondsToShowTroubleshootButton, splashView.ShowTroubleshootButton);
        Audio.MusicFade = 1;
        Audio.PlayMusic("lobby");
        // The news is a key prefix: "splash.damaged" becomes "splash.damaged.title" and
        // "splash.damaged.body" in TellNews. It has to be set before that call, and clearing
        // DamagedFile afterwards keeps the same damage from being told again.
        if (Database.DamagedFile != null)
            InvalidAccountHandler.News = AuthenticationStore.KnowsAccount
                ? "splash.damaged"
                : "splash.damaged_stranger";
        Database.DamagedFile = null;
        TellNews();
        ConsoleCommands.Register(
            this,
            new(
                "SplashBulkUpdateTimeout",
                ["general", "referenceData"],
                "Sets the seconds that the start waits",
                given => SplashBulkUpdateTimeout(ConsoleCommands.Number(given[0]), ConsoleCommands.Number(given[1]))
            ),
            new("SplashInfo", "Does nothing", () => { })
        );
    }

    /// <summary>
    /// StartBulkUpdate reads these values as it begins, so a change reaches the next update and not
    /// one that is already running.
    /// </summary>
    public static void SplashBulkUpdateTimeout(float general, float referenceData)
    {
        var timeouts = Lifetime.Run.Of<Timeouts>();
        timeouts.General = general;
        timeouts.ReferenceData = referenceData;
    }

    void ShowCustomerSupportModal()
    {
        // The help button steps down while its own modal is open and is lifted again when the
        // modal is dismissed.
        splashView.SetTroubleshootingButtonOnTop(false);
        modals.ShowCustomerSupportModal(() => splashView.SetTroubleshootingButtonOnTop(true));
    }

    void TellNews()
    {
        if (InvalidAccountHandler.News is not { } texts)
            return;
        InvalidAccountHandler.News = null;
        modals.ShowInformationModal(
            new ModalData { Title = new(texts + ".title"), Description = new(texts + ".body") }
        );
    }

    protected override void HandleBackButtonPressed()
    {
        if (!modals.CloseModalViaBackButton())
            ApplicationHelper.Quit();
    }

    void ProfileSetupSuccess()
    {
        if (!this.Exists())
            return;
        BrindlexLogger.StartButtonAppear();
        // The button appears before the update has begun. An early press is struck off the list at
        // once, and the bar then covers the rest of the wait.
        splashView.ShowPlayButton(
            AchievementHelper.EligibleForGameFirstShowFinished()
                ? TranslationStore.GetTranslation("welcome_to_brindlex")
                : TranslationStore.GetTranslation("vesker.welcome_back")
        );
        StartBulkUpdate();
    }

    void StartBulkUpdate()
    {
        updating = true;
        // A first sign-in on the device gets no early cut-off, because the result handler below
        // accepts no partial result in that case.
        var cutShort = firstAuthOnDevice
            ? null
            : Schedule(
                Lifetime.Run.Of<Timeouts>().ReferenceData,
                () =>
                {
                    BulkUpdater.FlushCallbacksIfMostlyDone();
                    BrindlexLogger.RefdataDownloadSkipped();
                }
            );
        BulkUpdater.Update(
            AbTestStore.Loaded ? null : AbTestStore.Parse(AbTestStore.ReadSavedDataJson()),
            Lifetime.Run.Of<Timeouts>().General,
            result =>
            {
                if (!this.Exists() || !AuthenticationStore.IsAuthenticated)
                    return;
                updating = false;
                cutShort?.Stop();
                // A partial failure stops the start only on a first sign-in or while a restore is
                // awaited. Otherwise the game goes on with what it has, and says so if the
                // player's remote data was what failed.
                if (!result.AllSuccessful && (firstAuthOnDevice || RemoteDataStore.AwaitsRestore))
                {
                    BulkUpdateFailed();
                    return;
                }
                if (result[UpdateType.RemoteData] != RequestResult.Success && !RemoteDataStore.Conflict)
                    splashView.Say(TranslationStore.GetTranslation("splash.offline"));
                BulkUpdateSucceeded();
            }
        );
    }

    // With nothing stored to play from, the play button tries again.
    void BulkUpdateFailed()
    {
        BrindlexLogger.FailedBulkUpdate();
        ShowGenericConnectionErrorModal(null);
        progress?.Stop();
        splashView.ShowPlayButton(TranslationStore.GetTranslation("splash.update_failed"), retry: true);
    }

    void BulkUpdateSucceeded()
    {
        RemoteDataStore.ApplyDownloadData(force: false);
        RemoteDataStore.EndRestore();
        // BulkUpdate is still in the list here, so the scene cannot change before the account is
        // set up, even if this callback runs at once.
        Vesker.OnGameLoad(() => RequirementComplete(StartRequirement.AdManagerInitialized));
        var user = Vesker.User;
        // Returning here keeps BulkUpdate in the list, which holds the scene until a later update
        // brings a usable account.
        if (user.Id == -1 || !AuthenticationStore.IsAuthenticated)
        {
            AuthenticationStore.DeleteAuthInfo();
            AuthenticationStore.Load(AuthSuccess, AuthFailure);
            AuthFailure();
            return;
        }
        CrashReports.SetUserId($"{user.Id}");
        CrashReports.SetKey("environment", $"{BuildSettings.GetActiveEnvironment()?.Name}".ToLowerInvariant());
        BrindlexLogger.InitialGrantedItemsReceipt(user.GrantStartingItemsIfApplicable());
        SetUpAccount();
        // The bundles must join the list before BulkUpdate leaves it. If the play button and the
        // ads were already done, the other order would empty the list and change the scene with
        // downloads pending.
        if (AssetBundleManager.PendingDownloads > 0)
        {
            BrindlexLogger.AssetBundleDownloadStart();
            waitingFor.Add(StartRequirement.LoadAssetBundles);
        }
        if (!AuthenticationStore.AuthenticatedWithGooglePlayGames)
            AutoLinkGamePlatform();
        RequirementComplete(StartRequirement.BulkUpdate);
        ShortDailyCalendarHelper.OnlyShowCalendarIfUserIsNew(user.JustStarted);
        AdManager.SetCustomLevelRequirements();
        Vesker.PushNotifications?.SubscribeToTopics(
            createUserTopic: true,
            ["global"],
            registered => Log.Info("Registered for push notifications: " + registered)
        );
    }

    void EnterGameButtonPressed()
    {
        // True after a failed update: its entry is still listed and nothing is running, so the
        // same button tries again. PressPlay may be gone from the first press, in which case
        // completing it again does nothing.
        if (!updating && waitingFor.Contains(StartRequirement.BulkUpdate))
            StartBulkUpdate();
        RequirementComplete(StartRequirement.PressPlay);
        CompleteAssetBundlesIfLoaded();
        // An empty list means that one of the two calls above has already asked for the next
        // scene, so no bar is needed.
        if (waitingFor.Count == 0)
            return;
        splashView.ShowProgressSlider();
        progress?.Stop();
        progress = Run(FollowAssetBundles());
    }

    IEnumerator FollowAssetBundles()
    {
        // The bundles join the list only once the update has succeeded, which can be after the
        // press. Until then the bar moves by itself.
        while (!waitingFor.Contains(StartRequirement.LoadAssetBundles))
            yield return null;
        // The count at this moment is the whole against which completion is measured, so it is
        // read once and not in the loop.
        var downloads = AssetBundleManager.PendingDownloads;
        Schedule(
            SettingStore.GetFloat("splash.skip_button_delay"),
            () =>
                splashView.ShowSkipButton(() =>
                {
                    BrindlexLogger.AssetBundleDownloadSkipped();
                    RequirementComplete(StartRequirement.LoadAssetBundles);
                })
        );
        while (waitingFor.Contains(StartRequirement.LoadAssetBundles))
        {
            splashView.SetProgressSlider(AssetBundleManager.DownloadCompletion(downloads));
            CompleteAssetBundlesIfLoaded();
            yield return null;
        }
    }

    void CompleteAssetBundlesIfLoaded()
    {
        // Polled on the press and then in each round of FollowAssetBundles. After a skip the entry
        // is gone, so a download that ends later is not reported as complete.
        if (!waitingFor.Contains(StartRequirement.LoadAssetBundles) || AssetBundleManager.PendingDownloads > 0)
            return;
        BrindlexLogger.AssetBundleDownloadComplete();
        RequirementComplete(StartRequirement.LoadAssetBundles);
    }

    void RequirementComplete(StartRequirement requirement)
    {
        // Remove gives false for an entry that is absent or already done, so a repeated completion
        // cannot change the scene twice. With PressPlay and BulkUpdate left, for example, the
        // first to finish returns here and the second goes on.
        if (!this.Exists() || !waitingFor.Remove(requirement) || waitingFor.Count > 0)
            return;
        var owesTutorial =
            AchievementHelper.EligibleForGameFirstShowFinished()
            || AchievementHelper.EligibleForGameSecondShowFinished();
        // The game scene is entered with these parameters, so they are set before the transition
        // is asked for.
        if (owesTutorial)
            Vesker.CurrentGameParameters = Parameters.Journey(
                StageStore.LastUnlockedStage(1),
                Parameters.LaunchLocations.Carousel,
                null
            );
        BrindlexLogger.StartShowButtonClicked();
        splashView.SetProgressSlider(1);
        TransitionToScene(owesTutorial ? SceneName.Game : SceneName.Lobby);
    }
}
