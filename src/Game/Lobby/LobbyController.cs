/*
 * Runs the lobby from entry to exit. Started builds the panels, subscribes to the stores and lets
 * each feature enter; DeferredStart then spreads the slower work over later frames: player state,
 * feature setup, home panel, and last the queued pop-ups. Features are reached through
 * ForEachFeature at each stage and through Get when one is needed by type. Claims from the money
 * pot end in ClaimCurrency, which pays, logs and animates.
 */
using System.Collections;

namespace Brindlex.Lobby;

/// <summary>
/// The scene between matches. It wires the panels as it starts, brings the player's state up to date a moment later,
/// and then shows the pop-ups that wait. Its own flows are in <c>Flows/</c>; all else is a <see cref="LobbyFeature"/>.
/// </summary>
public sealed partial class LobbyController : MasterController
{
    const string SessionCountedKey = "session_count_incremented";

    static readonly TimeSpan BetweenArtChecks = TimeSpan.FromHours(1);

    readonly LobbyFeature[] features;
    readonly OfflineEvent offlineEvent = new();
    readonly EventsPanel eventsPanel;
    readonly PanelView panels;
    readonly NavBar navBar;

    /// <summary>
    /// Null until SetUpHomePanel has run; ClaimCurrency needs it as the place the coins fly from.
    /// </summary>
    MoneyPot? moneyPot;

    public LobbyModals Modals { get; }
    public HomePanel HomePanel { get; }
    public TopBarPro TopBar { get; }
    public LobbyPopUps PopUps { get; }
    public PopUpAllowance Allowance { get; private set; } = null!;

    static User User => Vesker.User;

    /// <summary>How one feature opens another.</summary>
    public new T Get<T>()
        where T : Component =>
        base.Get<T>() ?? throw new InvalidOperationException($"{typeof(T).Name} is not plugged into the lobby.");

    public int GetNumberOfModalsOnStack() => Modals.NumberOfModalsOnStack;

    /// <summary>For a change of the balances that no screen shows. It waits for all that may still count something in.</summary>
    public void UpdateTopBarWhenIdle()
    {
        Run(Update());

        IEnumerator Update()
        {
            // The three conditions must hold at the same check, or the bar would jump to the final
            // balance while an animation or level-up has still to count up to it.
            yield return Wait.Until(() =>
                !Modals.AnyModalInSight && !TopBarPro.IsAnimating && !LobbyPopUps.IsQueued(ActionType.CheckLevelUp)
            );
            TopBarPro.UpdateContents();
        }
    }

    protected override void Started()
    {
        PopUps.Prepare();
        Allowance = new();
        Audio.PlayMusic("lobby");
        Run(KeepEventArt());
        StageUnlocks.Forget();

        HomePanel.InitializeStageListSubView(
            CarouselStages(),
            (stage, betTier) => ViewStage(stage, betTier, Parameters.LaunchLocations.Carousel),
            unlockingStage: GetEligibleStageForFactModal() is { Special: false },
            ShowWinStreakModal,
            Modals.ShowStageMasteryInfoModal,
            HomePanel.UpdateEventRibbons
        );
        FillEventsPanel();
        // Feature panels are added before panels.Initialize, so that they are present when it
        // runs. A feature that returns null adds none.
        ForEachFeature(feature =>
        {
            if (feature.CreatePanel() is { } panel)
                panels.Add(panel);
        });
        panels.Initialize();

        HandlePopUps();
        offlineEvent.Raised += ShowOfflineModal;
        RemoteDataStore.RemoteDataConflictOccurred += HandleRemoteDataConflict;
        CommandStore.Applied += UpdateTopBarWhenIdle;
        BrindlexLogger.LobbyScreenEnter();
        // Starts with a wait, so the session count and the features' Enter calls below come before
        // their SetUp.
        Run(DeferredStart());

        Guarded.Run(CountSession);
        ForEachFeature(feature => feature.Enter());
    }

    protected override void HandleBackButtonPressed()
    {
        // An open modal takes the button even if it refuses to close, and so does an unlock being
        // shown. Then come the current panel and the stage list; the quit question is left for
        // when nothing else used the press.
        if (Modals.CloseModalViaBackButton() || Modals.NumberOfModalsOnStack > 0 || showingUnlock)
            return;
        if (
            panels.CurrentPanel?.HandleBackButtonPressed() == true
            || HomePanel.HideStageList(null, fromUserInput: true)
        )
            Audio.Play("buttonBack");
        else
            Modals.ShowQuitModal(World.Quit, ModalDataFactory.QuitAppModalData());
    }

    protected override void Destroyed()
    {
        // These events are static and outlive the scene, so a handler left behind would keep this
        // controller alive and be called after its end. offlineEvent belongs to the controller and
        // needs no removal.
        RemoteDataStore.RemoteDataConflictOccurred -= HandleRemoteDataConflict;
        CommandStore.Applied -= UpdateTopBarWhenIdle;
    }

    IEnumerator DeferredStart()
    {
        yield return Wait.Seconds(FadeScreen.FadeTime * .05);
        Guarded.Run(
            () => CurrentGoalHelper.UpdateCurrentGoalsAndLog(User, true),
            PlayerAchievementStore.RetroactivelyProgressStageClueTitleAchievements,
            PlayerDecorationHelper.RetroactivelyGrantStageMasteryRewards,
            ChurnedRewardsHelper.ChurnRewardsCheck,
            TieredAchievementHelper.RetroactivelyProgressTieredAchievements,
            SetUpTopBar
        );
        // All in one frame would hold up the curtain.
        yield return null;
        ForEachFeature(feature => feature.SetUp());
        yield return null;
        Guarded.Run(SetUpHomePanel, WatchTimedFeatures);
        // The event tells of conflicts raised after Started subscribed; this check catches one
        // that was already standing.
        if (RemoteDataStore.Conflict)
            Guarded.Run(HandleRemoteDataConflict);
        // The lobby's own pop-ups are queued before those of the features. PopUps.Begin follows
        // after a further wait, when both have been queued.
        QueueEntryPopUps();
        ForEachFeature(feature => feature.QueueEntryPopUps());
        Allowance.Settle();
        SelectPanelByName(panels.InitialPanelName);

        yield return Wait.Seconds(FadeScreen.FadeTime * .15);
        PopUps.Begin();
    }

    void ForEachFeature(Action<LobbyFeature> call)
    {
        // Each feature gets its own guard instead of one around the whole loop.
        foreach (var feature in features)
            Guarded.Run(() => call(feature));
    }

    static List<Stage> CarouselStages() =>
        StageHelper.JourneyCarouselStages(User, StageStore.AllPlusLimitedTimeStages());

    /// <summary>The lobby may stay open, or the window minimised, for longer than art is fetched ahead.</summary>
    static IEnumerator KeepEventArt()
    {
        while (true)
        {
            // Taken before the fetch, so the hour includes it: a pass of 20 minutes leaves about
            // 40 to wait. Duration() drops the sign, so a clock set back by two hours also ends
            // the wait.
            var checkedAt = SystemTime.Now;
            yield return FetchEventArt();
            yield return Wait.Until(() => Tollver.TimeSince(checkedAt).Duration() > BetweenArtChecks);
        }
    }

    /// <summary>A pass fetches a few bundles, and shows the events whose bundles an earlier one has fetched.</summary>
    static IEnumerator FetchEventArt()
    {
        int missing;
        // Repeats while the number missing falls. With 10 missing and 4 fetched per pass it goes
        // 10, 6, 2, 0, and one more pass at 0 shows the last arrivals. If downloads fail and the
        // number stays put, the loop ends instead of spinning.
        do
        {
            missing = AssetBundleDownloader.NumberMissing;
            Guarded.Run(LoadAssetBundles);
            yield return Wait.Until(() => AssetBundleManager.PendingDownloads == 0);
        } while (AssetBundleDownloader.NumberMissing < missing);
    }

    static void LoadAssetBundles() =>
        AssetBundleDownloader.LoadOrDownloadUpTo(
            new QuantityBasedDownloadRequirement(SettingStore.GetInt("max_asset_bundles_to_download_from_lobby"))
        );

    static void CountSession()
    {
        // The lobby is entered again after each match; the flag in SessionStore keeps those
        // returns from counting as new sessions.
        if (SessionStore.GetBool(SessionCountedKey, false))
            return;
        SessionStore.SessionCount++;
        SessionStore.Set(SessionCountedKey, true);
        User.SubscriptionPromotionSessionCount++;
        SubscriptionBenefitsModal.SubscriptionLobbyModalSessionCount++;
    }

    /// <summary>
    /// Runs at the start and again whenever timed features change, so the panel's Initialize is
    /// called repeatedly.
    /// </summary>
    void FillEventsPanel() =>
        eventsPanel.Initialize(
            stage => ViewStage(stage, null, Parameters.LaunchLocations.Unspecified),
            Get<CollectionsLobby>().ViewCollection,
            () => SelectPanelByName(LobbyPanelName.Home)
        );

    void SetUpTopBar()
    {
        var shop = Get<ShopLobby>();
        TopBar.InitializeButtons(
            shop.GoToStoreToBuySoftCurrency,
            shop.GoToStoreToBuyHardCurrency,
            shop.GoToStoreToBuyChallengeEnergy,
            Modals
        );
        TopBarPro.ShowBar();
        TopBarPro.UpdateContents();
    }

    void SetUpHomePanel()
    {
        HomePanel.InitializeReviewButton(() =>
            ShowReviewPromptModal(ReviewPromptManager.ShowPromptTrigger.LobbyButton, null)
        );
        HomePanel.InitializeRewardedAdButton(Modals);
        moneyPot = HomePanel.InitializeMoneyPot(ShowZDBankModal);
        // The null completion leaves room for ClaimCurrency to offer an advert afterwards.
        moneyPot.SetClaimAction(() => ClaimCurrency(null));
        HomePanel.Initialize(SelectPanelByName, ShowFeatureLockedModal);
    }

    /// <summary>
    /// Each callback rebuilds one part of the lobby from current data when a timed feature starts
    /// or ends, so the player need not leave the scene.
    /// </summary>
    void WatchTimedFeatures()
    {
        var timedFeatures = new TimedFeatureHelper(this, User);
        timedFeatures.RegisterCallback(() => ForEachFeature(feature => feature.TimedFeaturesChanged()));
        timedFeatures.RegisterCallback(FillEventsPanel);
        timedFeatures.RegisterCallback(HomePanel.UpdateEventRibbons);
        timedFeatures.RegisterCallback(() => HomePanel.UpdateStageList(CarouselStages()));
        timedFeatures.RegisterShortDailyCalendarCallback(ShortDailyCalendarHelper.UpdateMailboxButtonBadgeCount);
        timedFeatures.StartPollingForTimedFeatureUpdates();
    }

    void ShowWinStreakModal(Node label) =>
        Modals.ShowWinStreakModal(
            new WinStreakModalData(
                WinStreakStore.GetAllRewards(),
                User.WinStreak,
                User.HighestWinStreakRewardGranted,
                User.WinStreakExpiry,
                Animate: false,
                GrantReward: false
            ),
            label
        );

    /// <returns>False when nothing was paid; the completion then does not run.</returns>
    bool ClaimCurrency(Action? onAnimationComplete)
    {
        if (!Vesker.HasServerTime)
        {
            offlineEvent.Invoke();
            return false;
        }
        // Read before Claim(), since the log needs the pot as it stood before it was emptied.
        var baseAmount = CurrencyPotStore.BaseClaimablePotAmount;
        var fullPots = CurrencyPotStore.NumberOfFullPots;
        var amount = CurrencyPotStore.Claim();
        // Nothing was due: the timer pops to show why, and neither the log nor the goals hear of a
        // claim.
        if (amount == 0)
        {
            HomePanel.PopMoneyPotTimer();
            return false;
        }
        BrindlexLogger.CollectZDPot(
            amount,
            baseAmount,
            CurrencyPotStore.SinglePotAmount(0),
            CurrencyPotStore.TimeLeftToNextPot ?? TimeSpan.Zero,
            fullPots
        );
        RecordBankCollected();

        // An advert is offered if the caller brought no completion of its own, one is ready, and
        // its reward is at least half the claim: for 1000 coins, 500 is enough and 499 is not.
        if (
            onAnimationComplete == null
            && RewardedAdsHelper.ShouldShowRewardedAd(User, RewardedAd.AdPlacement.CurrencyPot)
            && AdManager.RewardedAdReady()
            // Beside a well-filled pot the few coins of an advert would only be in the way.
            && new FreeCashRewardedAdPlacementLogic().RewardToGrant.Quantity >= amount / 2
        )
            onAnimationComplete = Modals.ShowRewardedAdPromptModal;
        TopBarPro.SendUpAndAddToSoftCurrencyBar(
            amount,
            moneyPot!.IconUiRect,
            new() { RevertTopBarStateAfter = true, OnComplete = onAnimationComplete }
        );
        Audio.Play("moneyPot");
        return true;
    }

    static void RecordBankCollected()
    {
        // Goals are brought up to date first, so that the collection is recorded against the
        // current ones.
        CurrentGoalHelper.UpdateCurrentGoalsAndLog(User, true);
        CurrentGoalHelper.RecordBankCollectedIfApplicable(CurrentGoalHelper.LogAppliedProgress);
    }
}
