using System.Collections;

namespace Brindlex.Lobby;

/// <summary>
/// The scene between matches. It wires the panels as it starts, brings the player's state up to date a moment later,
/// and then shows the pop-ups that wait. What it does after that is in <c>Flows/</c>.
/// </summary>
public sealed partial class LobbyController : MasterController
{
    const string SessionCountedKey = "session_count_incremented";

    readonly LobbyModals modals;
    readonly HomePanel homePanel;
    readonly EventsPanel eventsPanel;
    readonly PanelView panels;
    readonly NavBar navBar;
    readonly TopBarPro topBar;
    MoneyPot? moneyPot;

    static User User => Vesker.User;

    public int GetNumberOfModalsOnStack() => modals.NumberOfModalsOnStack;

    public void SelectPanelByName(LobbyPanelName name, Action? onComplete = null) =>
        panels.SelectPanelByName(name, onComplete);

    public void FocusOnStage(string stageReference, bool animate, Action? onComplete = null) =>
        panels.SelectPanelByName(
            LobbyPanelName.Home,
            onComplete,
            onPostFocus: () => homePanel.FocusOnStage(stageReference, animate)
        );

    protected override void Started()
    {
        // A press before the first pop-up could open something under it, or leave the scene with it unseen.
        InputManager.Disable(QueueBlock);
        Audio.PlayMusic("lobby");
        Guarded(LoadAssetBundles);

        homePanel.InitializeUserProfileButton(ShowUserProfileModal);
        homePanel.InitializeStageListSubView(
            CarouselStages(),
            (stage, betTier) => ViewStage(stage, betTier, Parameters.LaunchLocations.Carousel),
            ShouldShowStageFactModal(),
            ShowWinStreakModal,
            modals.ShowStageMasteryInfoModal,
            homePanel.UpdateEventRibbons
        );
        modals.SetHelpAction(modals.ShowHelpSupportModal);
        eventsPanel.Initialize(
            stage => ViewStage(stage, null, Parameters.LaunchLocations.Unspecified),
            ShowCollectionLockedModal,
            () => SelectPanelByName(LobbyPanelName.Home)
        );
        panels.Initialize();
        navBar.AddLockedCells(
            (name, level) => ShowFeatureLockedModal(Enum.Parse<UnlockableFeature>(name.ToString()), level)
        );

        LoadActionMap();
        PlayerProfileManager.OnAvatarClicked += ShowModalFlowForLoadStrangerUserProfile;
        RemoteDataStore.RemoteDataConflictOccurred += HandleRemoteDataConflict;
        BrindlexLogger.LobbyScreenEnter();
        Run(DeferredStart());

        Guarded(() =>
        {
            JackpotHelper.ResetJackpotAmountAndTimeIfApplicable(false);
            JackpotHelper.ResumeJackpotIncrease();
        });
        Guarded(CountSession);
        Guarded(() => LeagueHelper.LoadCurrentlyActiveLeague(User));
    }

    protected override void HandleBackButtonPressed()
    {
        if (modals.CloseModalViaBackButton() || modals.NumberOfModalsOnStack > 0 || showingUnlock)
            return;
        if (homePanel.HideStageList(null, fromUserInput: true))
            return;
        modals.ShowQuitModal(World.Quit, ModalDataFactory.QuitAppModalData());
    }

    protected override void Destroyed()
    {
        RemoteDataStore.RemoteDataConflictOccurred -= HandleRemoteDataConflict;
        PlayerProfileManager.OnAvatarClicked -= ShowModalFlowForLoadStrangerUserProfile;
        UnRegisterStrangerProfileFetchHandlers();
        ActionStore.RemoveAllActions();
    }

    IEnumerator DeferredStart()
    {
        yield return Wait.Seconds(FadeScreen.FadeTime * .05);
        Guarded(
            ClubManager.RefreshCurrentClub,
            () => CurrentGoalHelper.UpdateCurrentGoalsAndLog(User, true),
            PlayerAchievementStore.RetroactivelyProgressStageClueTitleAchievements,
            PlayerDecorationHelper.RetroactivelyGrantStageMasteryRewards,
            ChurnedRewardsHelper.ChurnRewardsCheck,
            ThemedEventContentManager.BeginBackgroundDownloads,
            TieredAchievementHelper.RetroactivelyProgressTieredAchievements,
            SetUpTopBar,
            SetUpHomePanel,
            UpdateJourneyCollectionButton,
            UpdateEventBanners,
            WatchTimedFeatures
        );
        if (RemoteDataStore.Conflict)
            Guarded(HandleRemoteDataConflict);
        QueueEntryPopUps();
        SelectPanelByName(LobbyPanelName.Home);

        yield return Wait.Seconds(FadeScreen.FadeTime * .15);
        RunQueue();
    }

    /// <summary>A step that fails is reported and costs only itself: the player must still get a lobby.</summary>
    static void Guarded(params ReadOnlySpan<Action> steps)
    {
        foreach (var step in steps)
        {
            try
            {
                step();
            }
            catch (Exception error)
            {
                Engine.Log.Error(error);
            }
        }
    }

    static List<Stage> CarouselStages() =>
        StageHelper.JourneyCarouselStages(User, StageStore.AllPlusLimitedTimeStages());

    static void LoadAssetBundles() =>
        AssetBundleDownloader.LoadOrDownloadUpTo(
            new QuantityBasedDownloadRequirement(SettingStore.GetInt("max_asset_bundles_to_download_from_lobby"))
        );

    static void CountSession()
    {
        if (SessionStore.GetBool(SessionCountedKey, false))
            return;
        SessionStore.SessionCount++;
        SessionStore.Set(SessionCountedKey, true);
        User.SubscriptionPromotionSessionCount++;
    }

    void SetUpTopBar()
    {
        topBar.InitializeButtons(
            (Action)modals.ShowCoinStore + BrindlexLogger.SoftCurrencyPlusButtonClicked,
            () => GoToStore(BrindlexLogger.HardCurrencyPlusButtonClicked),
            () => GoToStore(BrindlexLogger.ChallengeEnergyPlusButtonClicked),
            modals
        );
        TopBarPro.ShowBar();
        TopBarPro.UpdateContents();
    }

    void SetUpHomePanel()
    {
        homePanel.InitializeMailboxButton(new MailDelivery(modals).Begin);
        homePanel.InitializeLeaderboardsButton(null, level => ShowFeatureLockedModal(UnlockableFeature.League, level));
        homePanel.InitializeDailySpinnerButton(
            null,
            level => ShowFeatureLockedModal(UnlockableFeature.DailySpinner, level)
        );
        homePanel.InitializeGoalsButton(null, level => ShowFeatureLockedModal(UnlockableFeature.Goals, level));
        homePanel.InitializeReviewButton(() =>
            ShowReviewPromptModal(ReviewPromptManager.ShowPromptTrigger.LobbyButton, null)
        );
        homePanel.InitializeRewardedAdButton(modals);
        moneyPot = homePanel.InitializeMoneyPot(ShowZDBankModal);
        moneyPot.SetClaimAction(() => ClaimCurrency(null));
        homePanel.Initialize(SelectPanelByName, ShowFeatureLockedModal);
    }

    void WatchTimedFeatures()
    {
        var timedFeatures = new TimedFeatureHelper(this, User);
        timedFeatures.RegisterCallback(UpdateEventBanners);
        timedFeatures.RegisterCallback(homePanel.UpdateEventRibbons);
        timedFeatures.RegisterCallback(UpdateJourneyCollectionButton);
        timedFeatures.RegisterCallback(() => homePanel.UpdateStageList(CarouselStages()));
        timedFeatures.StartPollingForTimedFeatureUpdates();
    }

    void GoToStore(Action log)
    {
        ShowFeatureLockedModal(UnlockableFeature.Store, NavBar.UnlockLevelOf(LobbyPanelName.Store));
        log();
    }

    void ShowWinStreakModal(Node label) =>
        modals.ShowWinStreakModal(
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
            ShowOfflineModal();
            return false;
        }
        var baseAmount = CurrencyPotStore.BaseClaimablePotAmount;
        var amount = CurrencyPotStore.Claim();
        if (amount == 0)
        {
            homePanel.PopMoneyPotTimer();
            return false;
        }
        BrindlexLogger.CollectZDPot(
            amount,
            baseAmount,
            CurrencyPotStore.SinglePotAmount(0),
            CurrencyPotStore.TimeLeftToNextPot ?? TimeSpan.Zero,
            CurrencyPotStore.NumberOfFullPots
        );
        RecordBankCollected();

        if (
            onAnimationComplete == null
            && RewardedAdsHelper.ShouldShowRewardedAd(User, RewardedAd.AdPlacement.CurrencyPot)
            && AdManager.RewardedAdReady()
        )
            onAnimationComplete = modals.ShowRewardedAdPromptModal;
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
        CurrentGoalHelper.UpdateCurrentGoalsAndLog(User, true);
        CurrentGoalHelper.RecordBankCollectedIfApplicable(CurrentGoalHelper.LogAppliedProgress);
    }
}
