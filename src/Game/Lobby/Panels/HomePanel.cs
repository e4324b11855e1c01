/*
 * Runs the home page: wires its buttons to actions given by the caller and switches between the
 * tiles and the stage carousel. Whether mainContentContainer is active is the one record of which
 * of the two is showing; ShowStageList, HideStageList and FocusIn all go by it. The carousel is
 * made later than the other children, so InitializeStageListSubView must have taken effect before
 * anything that goes through StageList. Leaving the page puts the tiles back.
 */
namespace Brindlex.Lobby;

/// <summary>The lobby's first page. It shows either its tiles and buttons or, in their place, the stage carousel.</summary>
public sealed partial class HomePanel : Panel
{
    readonly Node mainContentContainer;
    readonly CollectionEventBanner collectionEventBanner;
    readonly GridTournamentsAndEventsButton gridTournamentsAndEventsButton;
    readonly GridClubsButton gridClubsButton;
    readonly GridOrnamentsButton gridOrnamentsButton;
    readonly MoneyPot moneyPot;
    readonly RewardedAdButton rewardedAdButton;
    readonly AdTheatreButton adTheatreButton;
    /// <summary>
    /// The settingsButton opens the user's profile: it holds a HomePanelAvatar and is wired by
    /// InitializeUserProfileButton.
    /// </summary>
    readonly LobbyNotificationButton settingsButton,
        reviewButton;
    readonly MailboxButton mailboxButton;
    readonly LeaderboardsButton leaderboardsButton;
    readonly DailySpinnerButton dailySpinnerButton;
    readonly SetLtoButton setLtoButton;
    readonly JourneyCollectionEventButton journeyCollectionEventButton;
    readonly PulloutBar pulloutBar;
    /// <summary>
    /// Null until InitializeRewardedAdButton makes one, which it does not do for a user who is
    /// offered the ad theatre.
    /// </summary>
    IRewardedAdController? rewardedAdController;
    StageListSubView? stageListSubView;

    public GridJourneyButton GridJourneyButton { get; }
    public GoalsButton GoalsButton { get; }

    /// <summary>
    /// For methods that cannot work without the list. HideStageList uses the field instead, because
    /// the page may lose focus before the list exists.
    /// </summary>
    StageListSubView StageList =>
        stageListSubView ?? throw new InvalidOperationException("The stage list has not been made yet.");

    public void InitializeUserProfileButton(Action showUserProfileModal) =>
        settingsButton.Initialize(showUserProfileModal);

    /// <summary>The list is made at the end of this frame.</summary>
    public void InitializeStageListSubView(
        List<Stage> stageModels,
        Action<Stage, IBetTier?> viewStageAction,
        bool unlockingStage,
        Action<Node> showWinStreakModal,
        Action<Node, Stage> showMasteryInfo,
        Action? onBetChangeAction
    ) =>
        this.OnFrameEnd(() =>
        {
            // Added inactive, so the tiles stay in view until ShowStageList. Until this has run,
            // methods that go through StageList throw, so callers must not use them in the same
            // frame as this request.
            stageListSubView = PanelContent.Add(new StageListSubView { Active = false });
            stageListSubView.Initialize(
                stageModels,
                new(viewStageAction, showWinStreakModal, showMasteryInfo, () => IsFocused, onBetChangeAction),
                showComingSoon: true,
                () => StageHelper.LastUnlockedStageReference(Vesker.User),
                unlockingStage,
                backButtonAction: () => HideStageList(null, fromUserInput: true)
            );
        });

    public void InitializeMailboxButton(Action openMailboxModal) => mailboxButton.Initialize(openMailboxModal);

    public void InitializeSetLtoButton(Action openSetLtoModal) => setLtoButton.Initialize(openSetLtoModal);

    public void InitializeLeaderboardsButton(Action onClick, Action<int> showLockedFeatureModal) =>
        leaderboardsButton.Initialize(onClick, showLockedFeatureModal);

    public void InitializeDailySpinnerButton(Action openSpinnerModal, Action<int> showLockedFeatureModal) =>
        dailySpinnerButton.Initialize(openSpinnerModal, showLockedFeatureModal);

    public void InitializeGoalsButton(Action openGoalsModal, Action<int> showLockedFeatureModal) =>
        GoalsButton.Initialize(openGoalsModal, showLockedFeatureModal);

    public void InitializeJourneyCollectionEventButton(
        ICollectionEventButtonLogic buttonLogic,
        Action<JourneyCollection, bool> openCollectionEventModal,
        Action<int> showLockedFeatureModal
    )
    {
        // With this feature on, the collection is opened from the ornaments tile instead, so the
        // shortcut is left without an action.
        if (Feature.Enabled(Feature.OrnamentLobbyPanel))
            return;
        journeyCollectionEventButton.Initialize(
            () => OpenCollection(buttonLogic, openCollectionEventModal),
            showLockedFeatureModal
        );
        journeyCollectionEventButton.SetLogic(buttonLogic);
    }

    public void InitializeOrnamentsEventsGridButton(
        ICollectionEventButtonLogic buttonLogic,
        Action<JourneyCollection, bool> openCollectionEventModal,
        Action<int> showLockedFeatureModal
    )
    {
        // The counterpart of InitializeJourneyCollectionEventButton: the same feature decides
        // which of the two buttons leads to the collection.
        gridOrnamentsButton.Active = Feature.Enabled(Feature.OrnamentLobbyPanel);
        if (gridOrnamentsButton.Active)
            gridOrnamentsButton.Initialize(
                () => OpenCollection(buttonLogic, openCollectionEventModal),
                showLockedFeatureModal,
                buttonLogic
            );
    }

    public void InitializeReviewButton(Action openReviewModal)
    {
        if (ReviewPromptManager.ReviewPromptEnabled())
            reviewButton.Initialize(openReviewModal);
    }

    public void InitializeRewardedAdButton(ICommonModalOwner modalOwner)
    {
        // The single ad gives way to the ad theatre, so a user who is offered the theatre does not
        // see this button. FocusIn allows for the controller that is then missing.
        rewardedAdButton.Active = !AdTheatreHelper.IsOffered(Vesker.User);
        if (!rewardedAdButton.Active)
            return;
        rewardedAdController = RewardedAdControllerFactory.GetFreeSoftCurrencyPlacement(
            Vesker.User,
            modalOwner,
            new SimpleRewardedAdButtonView(rewardedAdButton),
            "lobby_rewarded_ads",
            this
        );
        rewardedAdController.Initialize();
    }

    public void InitializeAdTheatreButton(
        Func<bool> shouldShowButton,
        Action openAdTheatreModal,
        Action<int> showLockedFeatureModal
    )
    {
        // The condition is asked here and again at each tap, since it may have changed in between.
        // If it no longer holds, the tap hides the button and opens nothing.
        adTheatreButton.Active = shouldShowButton();
        if (adTheatreButton.Active)
            adTheatreButton.Initialize(Open, showLockedFeatureModal);

        void Open()
        {
            adTheatreButton.Active = shouldShowButton();
            if (adTheatreButton.Active)
                openAdTheatreModal();
        }
    }

    /// <summary>
    /// The pot is handed back because its field is private and the caller may need it after the
    /// setup.
    /// </summary>
    public MoneyPot InitializeMoneyPot(Action showZDBankModal)
    {
        moneyPot.Initialize(showZDBankModal);
        return moneyPot;
    }

    public void Initialize(
        Action<LobbyPanelName, Action?> goToPanelAction,
        Action<UnlockableFeature, int> showFeatureLockedModal
    )
    {
        gridTournamentsAndEventsButton.Initialize(
            () => goToPanelAction(LobbyPanelName.Events, null),
            level => showFeatureLockedModal(UnlockableFeature.Events, level)
        );
        // Clubs and ornaments take turns in the same row: the feature that hides this tile shows
        // the other one in InitializeOrnamentsEventsGridButton.
        gridClubsButton.Active = Feature.Disabled(Feature.OrnamentLobbyPanel);
        gridClubsButton.Initialize(
            () => goToPanelAction(LobbyPanelName.Clubs, null),
            level => showFeatureLockedModal(UnlockableFeature.Clubs, level)
        );
        // The lambda is needed because ShowStageList has an optional parameter and so does not
        // convert to a plain Action.
        GridJourneyButton.Initialize(() => ShowStageList());
        pulloutBar.RefreshButtons();
    }

    /// <summary>
    /// The banner has no lock of its own: a tap below the level shows the notice for the Events
    /// feature.
    /// </summary>
    public void InitializeCollectionEventBanner(
        EventBannerData? bannerData,
        Action<UnlockableFeature, int> showFeatureLockedModal
    ) => collectionEventBanner.Initialize(bannerData, level => showFeatureLockedModal(UnlockableFeature.Events, level));

    public void UpdateEventRibbons()
    {
        GridJourneyButton.InitializeRibbons();
        gridTournamentsAndEventsButton.InitializeEventIndicator();
    }

    public void UpdateGridOrnamentsProgressBar()
    {
        // Without the feature the tile was never initialized, so there is no progress to update.
        if (Feature.Enabled(Feature.OrnamentLobbyPanel))
            gridOrnamentsButton.UpdateCollectionBarAndIcon();
    }

    public void ShowStageList(Action? onComplete = null)
    {
        mainContentContainer.Active = false;
        StageList.Show();
        NavigationBarAnimator?.SlideDown();
        // Runs straight after Show, without waiting for an animation. The methods below use it to
        // work on a list that has already been shown.
        onComplete?.Invoke();
    }

    /// <summary>Says whether the list was showing.</summary>
    public bool HideStageList(Action? onComplete = null, bool fromUserInput = false)
    {
        // Must be read before the next line makes the tiles active, or the answer would always be
        // false.
        var wasShowing = !mainContentContainer.Active;
        mainContentContainer.Active = true;
        stageListSubView?.Hide();
        NavigationBarAnimator?.SlideUp();
        // The entrance plays only if the tiles had been hidden. FocusOut calls this with the tiles
        // in view as well, and they should not enter again then.
        if (wasShowing)
            mainContentContainer.Enter();
        onComplete?.Invoke();
        // Only the list's own back button passes fromUserInput, so leaving the page is not logged
        // as a dismissal.
        if (fromUserInput && wasShowing)
            BrindlexLogger.LevelCarouselDismiss();
        return wasShowing;
    }

    /// <summary>
    /// Opens the list first, then lets it show the unlocking; onUnlockComplete goes to the list and
    /// not to ShowStageList, which would run it at once.
    /// </summary>
    public void ShowRecentlyUnlockedStage(string stageReference, Action? onUnlockComplete) =>
        ShowStageList(() => StageList.ShowRecentlyUnlockedStage(stageReference, onUnlockComplete));

    public void ShowRecentlyUnlockedStageContent(Action? onComplete) =>
        ShowStageList(() => StageList.ShowStageContentAfterUnlock(onComplete));

    public void FocusOnStage(string reference, bool animate) =>
        ShowStageList(() => StageList.FocusOnStage(reference, animate));

    /// <summary>
    /// Does not open the list, but needs it to have been made.
    /// </summary>
    public StageCard GetStageInFocus() => StageList.GetStageInFocus();

    public void UpdateStageList(List<Stage> stages) => StageList.RepopulateCarouselStages(stages);

    /// <param name="stageReference">The lowest stage whose art is needed; none for all.</param>
    public void LoadAllStageAssetsInPreparationForAnimation(string? stageReference) =>
        StageList.LoadAllStageAssets(stageReference);

    public void PopMoneyPotTimer() => moneyPot.PopTimer();

    public override void FocusIn()
    {
        BrindlexLogger.LobbyScreenEnter();
        // FocusOut has put the tiles back, so they are hidden here only if ShowStageList has run
        // since. The bar then has to stay down, and the entrance is skipped.
        if (mainContentContainer.Active)
        {
            NavigationBarAnimator?.SlideUp();
            mainContentContainer.Enter();
        }
        rewardedAdController?.Initialize();
        UpdateGridOrnamentsProgressBar();
    }

    /// <summary>
    /// Also slides the navigation bar up, so the next page does not inherit it lowered by the list.
    /// </summary>
    public override void FocusOut() => HideStageList();

    /// <summary>
    /// Repeats what Initialize does once, so the pullout bar keeps up with changes while the page
    /// stays open.
    /// </summary>
    protected override void Activated() => Repeat(1, pulloutBar.RefreshButtons);

    /// <summary>
    /// The event is looked up at the tap, not when the button is wired, so the current one opens.
    /// Without an event or its collection the tap does nothing.
    /// </summary>
    static void OpenCollection(ICollectionEventButtonLogic logic, Action<JourneyCollection, bool> open)
    {
        if (logic.CurrentEvent?.JourneyCollection is { } collection)
            open(collection, false);
    }
}
