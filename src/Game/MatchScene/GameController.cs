/*
 * Builds a match in two stages around the arrival of the opponents. Started reads the parameters,
 * makes the mode and theme, seats the human and runs FindOpponents; Initialize follows when the
 * players are complete, and creates the model and sets up the controllers that depend on it. Then
 * come ChargeForGame and ShowFirstScreen, which opens the power-up slots or goes to ShowGame. The
 * fields set in Initialize are null until then, so code that can run earlier has to test for it.
 */
using System.Collections;

namespace Brindlex.MatchScene;

/// <summary>
/// The scene "Game": one match, from the search for opponents to the results. It puts views and callbacks in order; every rule is
/// <see cref="Logic"/>'s. This file sets the match up, <c>Opponents</c> fills the seats, <c>Loop</c> goes from clue to clue,
/// <c>Results</c> ends rounds and leaves, <c>AfterMatch</c> acts on what the player chooses at the end.
/// </summary>
public sealed partial class GameController : MasterController
{
    const string MailboxOwner = "game_controller";

    /// <summary>
    /// A field initialiser, since the constructor passes it to several children. It is the last
    /// child, and so drawn above the others.
    /// </summary>
    readonly GameModals modals = new();
    readonly MatchmakingController matchmakingController;
    readonly PregamePowerUpSlotsController pregamePowerUpSlotsController;
    readonly PregamePowerUpController pregamePowerUpController;
    readonly CategoryController categoryController;
    readonly QuestionController questionController;
    readonly WageringView wageringView;
    readonly InterimResultsController interimResultsController;
    readonly FinalResultsController finalResultsController;
    readonly InterstitialAdController interstitialAdController;
    readonly SocialChallengeResultController challengeResultController;
    readonly CategoryQuestionTransitioner categoryQuestionTransitioner;
    readonly WageringQuestionTransitioner wageringQuestionTransitioner;
    /// <summary>
    /// The human is first, and opponents are added by Seat. The model is created from this same
    /// list, so it must be complete by then.
    /// </summary>
    readonly List<GamePlayer> players = [];

    // Known from the scene's start.
    Parameters parameters = null!;
    Stage stage = null!;
    MatchFactory factory = null!;
    IMode mode = null!;
    IGameTheme theme = null!;
    IBoostRetriever boostRetriever = null!;
    /// <summary>
    /// Read once in Started, so completing the tutorial during the match does not change it.
    /// </summary>
    bool inTutorial;

    // Known once the opponents are.
    Logic model = null!;
    ILogger logger = null!;
    IGameWagerTransformer wagerTransformer = null!;
    ICurrencySpender currencySpender = null!;
    PregamePowerUpSlotsLogic pregamePowerUpSlotsLogic = null!;
    /// <summary>
    /// Created in InitializeMatchControllers because it needs the model; its view is a child from
    /// the start.
    /// </summary>
    WageringController wageringController = null!;
    /// <summary>
    /// The level and tier as they were when the match was initialised, kept for the results.
    /// </summary>
    int oldUserLevel,
        initialCollectibleTier;
    bool offersPregamePowerUps;

    // In the order in which they are drawn.
    public GameController() =>
        Children = [
            new Backdrop(),
            matchmakingController = new(),
            pregamePowerUpSlotsController = new(modals),
            pregamePowerUpController = new(modals),
            categoryController = new(modals),
            wageringView = new(modals),
            questionController = new(modals),
            categoryQuestionTransitioner = new(questionController.View.WagerSpot),
            wageringQuestionTransitioner = new(questionController.View.WagerSpot),
            interimResultsController = new(),
            finalResultsController = new(modals, ResultsActions()),
            interstitialAdController = new(),
            challengeResultController = new(modals),
            new TopBarPro(),
            modals,
        ];

    /// <summary>None until the opponents are known.</summary>
    public Logic? Model => model;

    static User User => Vesker.User;

    protected override void Started()
    {
        AddComponent(ActionTrackerFactory.GetActionTracker(User));
        stage = Vesker.CurrentStage;
        inTutorial = AchievementHelper.EligibleForGameTutorialFinished();
        // A missing value is filled in and stored back in Vesker, so later readers get the same
        // parameters. The default needs stage, which is therefore read first.
        parameters = Vesker.CurrentGameParameters ??= Parameters.Journey(
            stage,
            Parameters.LaunchLocations.Unspecified,
            null
        );
        InitializeGameModeAndTheme();
        TopBarPro.HideBar(new() { SkipAnimation = true });
        if (mode.SwitchToTopBarChallengeEnergyMode)
            TopBarPro.ActivateAndLockChallengeMode();

        var human = new GamePlayer(
            User.Name,
            User.Avatar,
            ai: false,
            clubName: User.ClubName,
            clubIcon: User.ClubIcon,
            settings: mode.GameplaySettings
        );
        // The human is seated before the search, so Seat numbers the opponents from 2.
        human.SetStartingRank(1);
        players.Add(human);
        Run(FindOpponents());

        MailboxMessageStore.RegisterCallback(
            MailboxMessage.MessageTypes.IapSubscription,
            MailboxOwner,
            modals.SubscriptionConfirmed
        );
        MailboxMessageStore.RegisterCallback(
            MailboxMessage.MessageTypes.IapSubscription,
            MailboxOwner,
            UpdateSubjectReveal
        );
        ConsoleCommands.Register(
            this,
            new("BackToLobby", "Leaves the match without a forfeit", BackToLobby),
            new("ReloadGame", "Starts the match anew", ReloadGame)
        );
        LeaderboardStore.ResetRankChanges();
        CrashManager.RecordInGame(true);
        // The event belongs to Vesker and outlives the scene, so Destroyed must take the handler
        // off, or pauses would be recorded once more for each match played.
        Vesker.PauseChanged += RecordPause;
        if (parameters.BetTier is { } betTier)
            new BetScaleHelper(User, stage).StoreBetTierAsDefault(betTier, stage.Reference);
        Audio.PlayMusic("board");
    }

    protected override void Destroyed()
    {
        MailboxMessageStore.UnregisterCallback(MailboxMessage.MessageTypes.IapSubscription, MailboxOwner);
        Vesker.PauseChanged -= RecordPause;
        BrindlexLogger.ResetContextDataOverrides();
        // Stops callbacks and coroutines that come back late, also when the scene goes without
        // passing through Leave.
        transitioningScenes = true;
    }

    static void RecordPause(bool paused)
    {
        if (paused)
            CrashManager.RecordPlayerPaused();
        else
            CrashManager.RecordPlayerResumed();
    }

    void InitializeGameModeAndTheme()
    {
        factory = new MatchFactory(User, parameters);
        boostRetriever = factory.Boosts;
        mode = factory.Mode;
        theme = factory.Theme;
    }

    /// <summary>
    /// Called once per match, by InitializeWithoutMatchmaking, SeatFriend or the last
    /// PopulateOpponentCallback. The steps depend on one another: the spender goes into the model,
    /// and the model into the subscribers, the logger calls and the controllers.
    /// </summary>
    void Initialize()
    {
        UserStatsHelper.SetLastPlayedStage(stage.Reference);
        currencySpender = new CurrencySpender(User);
        InitializeGameModel();
        oldUserLevel = User.Level;
        // As long as the achievement for the first complete set is open, the tier counts as 0 and
        // the store is not asked.
        initialCollectibleTier = AchievementHelper.EligibleForCollectibleFirstCompleteSet()
            ? 0
            : PlayerCollectibleStore.HighestCompleteTier;

        logger = mode.Logger;
        mode.AddSubscribers(model, currencySpender);
        logger.StartGame(model);
        model.SetOnGameOverAction(OnGameOver);

        // ShowFirstScreen tests the same flag, so the slots view is not shown without having been
        // initialised.
        if (stage.EnablePowerUps)
            InitializePregameControllers();
        InitializeMatchControllers();
        // Loading begins now so that an advertisement can be ready by the end of a round.
        PreloadInterstitialAd();
        challengeResultController.Initialize(finalResultsController.OnSendChallengeResult, mode.SendChallengeOnGameEnd);
        modals.SetStoreLogger(new ImpulseStoreLogger(model, logger.LoggingContextData()));
        TopBarPro.UpdateContents();
        TopBarPro.PutOnModalsLayer();
    }

    void InitializeGameModel()
    {
        model = factory.CreateModel(players, currencySpender);
        // Takes a function, not a number, so the total winnings can be read anew as they change.
        wagerTransformer = GameWagerTransformerFactory.GetForGame(
            () => model.CurrentPlayer.TotalWinnings,
            mode.Rewards?.Amounts
        );
        // Starts from the model's power-ups; ShowGame later writes the unlocked ones back.
        pregamePowerUpSlotsLogic = new(
            currencySpender,
            [.. model.PowerUps.Select(powerUp => powerUp.PowerUp)],
            stage,
            mode.PowerUpFetcher
        );
    }

    void InitializePregameControllers()
    {
        offersPregamePowerUps = PreGamePowerUpHelper.ShouldShowPreGamePowerUpView(mode, User);
        // The slots lead to a second power-up screen if one is offered, otherwise straight to the
        // game; FadeOutView runs the choice under the curtain.
        Action afterSlots = offersPregamePowerUps ? pregamePowerUpController.ShowView : ShowGameAfterPowerUps;
        pregamePowerUpSlotsController.Initialize(
            new()
            {
                Logger = logger,
                Theme = theme,
                Model = model,
                Mode = mode,
                Stage = stage,
                SlotsLogic = pregamePowerUpSlotsLogic,
                PlayBtnAction = destroyView => FadeOutView(afterSlots, destroyView),
                ShowInfoModalAction = ShowPowerUpInfoModalCarousel,
                ShowUnseenPowerUpModalAction = ShowPowerUpInfoModal,
                ShowSlotsInfoModalAction = modals.ShowPowerUpSlotsInfoModal,
                ShowImpulsePurchaseModal = ShowImpulsePurchaseModal,
                PowerupRespinEnabled = User.Level >= SettingStore.GetInt("min_level_to_respin_powerups"),
            }
        );
        if (!offersPregamePowerUps)
            return;
        pregamePowerUpController.Initialize(
            theme,
            model,
            mode,
            logger,
            destroyView => FadeOutView(ShowGameAfterPowerUps, destroyView),
            ShowImpulsePurchaseModal,
            boostRetriever
        );
    }

    void InitializeMatchControllers()
    {
        categoryController.Initialize(
            new()
            {
                Model = model,
                Mode = mode,
                WagerTransformer = wagerTransformer,
                Logger = logger,
                ClickAnywhereModalOwner = modals,
                SelectAction = SelectCategoryAndQuestion,
                QuitAction = HandleBackButtonPressed,
                ShowPrivacyPolicyAndTOSModal = () =>
                    modals.ShowPrivacyPolicyAndTOSModal(OpenPrivacyPolicy, OpenTermsOfService),
                ShowPremiumShuffleModal = modals.ShowPremiumShuffleModal,
                InTutorial = inTutorial,
                ShowImpulsePurchaseModal = ShowImpulsePurchaseModal,
                Theme = theme,
            }
        );
        // The answer, timeout, pass and retry callbacks can end the clue; the power-up callback
        // reports whether the model accepted it.
        questionController.Initialize(
            new()
            {
                Model = model,
                Mode = mode,
                WagerTransformer = wagerTransformer,
                Stage = stage,
                Theme = theme,
                AnswerAction = AnswerQuestion,
                TimeoutAction = AnswerTimeout,
                PowerUpAction = UsePowerUp,
                PassAction = Pass,
                RetryPromptAction = ShowQuestionRetryModal,
                RetryAction = Retry,
            }
        );
        wageringView.Theme = theme;
        // PlaceWager serves both the daily double and the final; the last callback opens the store
        // and passes on what to do once it closes.
        wageringController = new(
            wageringView,
            model,
            mode,
            currencySpender,
            logger,
            wagerTransformer,
            stage,
            PlaceWager,
            onClose => ShowStore(StorePurchaseContext.FinalBrindlexShuffler, onClose: onClose)
        );
        interimResultsController.Initialize(
            model,
            logger,
            mode.ResultsMessageMaker,
            theme,
            wagerTransformer,
            NextRound
        );
    }

    void ChargeForGame()
    {
        if (transitioningScenes)
            return;
        var charged = mode.Charger.Charge(currencySpender);
        // Recorded right after the charge, so that CrashManager can refund the fee if the match is
        // cut off; Leave clears the record.
        CrashManager.RecordCharge(charged);
        CrashManager.RecordGameType(User, stage);
        CrashManager.ResetWinStreakIfInterrupted(mode.WinStreaks.Enabled, stage.IsWinStreakEventStage);
        CrashManager.ResetGoalStreaksIfInterrupted();
        logger.ChargeForGame(charged);
        TopBarPro.UpdateContents();
    }

    void ShowFirstScreen()
    {
        if (transitioningScenes)
            return;
        if (stage.EnablePowerUps)
            ShowPregamePowerUpSlots();
        else
            ShowGame();
    }

    void ShowPregamePowerUpSlots()
    {
        BrindlexLogger.PowerUpScreenAppeared();
        pregamePowerUpSlotsController.ShowView();
    }

    void FadeOutView(Action onFadeOut, Action destroyView) => Run(HideView(onFadeOut, destroyView));

    IEnumerator HideView(Action onFadeOut, Action destroyView)
    {
        if (transitioningScenes)
            yield break;
        // Begin returns the seconds to wait for the fade. The flag is tested before and after, as
        // the scene can be left during the wait.
        yield return Wait.Seconds(Transitioner.Begin(1));
        // A scene change has begun, and uses the curtain itself.
        if (transitioningScenes)
            yield break;
        // The next view is up before the old one is destroyed, both while the curtain is closed;
        // Begin(0) then opens it.
        onFadeOut();
        destroyView();
        Transitioner.Begin(0);
    }

    void ShowGameAfterPowerUps()
    {
        // Without the second screen, this call comes straight from the play button of the slots,
        // so that press is logged here.
        if (!offersPregamePowerUps)
            BrindlexLogger.PowerUpSlotsScreenPlayButtonPress();
        ShowGame();
    }

    void ShowGame()
    {
        // Set before the model is handed to the logger. It also runs on a stage without power-ups,
        // with whatever the slots logic holds unlocked.
        model.PowerUps = [.. pregamePowerUpSlotsLogic.UnlockedPowerups.Select(powerUp => new GamePowerUp(powerUp))];
        logger.StartRound(model);
        TransitionToCategoryView(newRound: true, after: null);
        ConsumeThemedCategoriesAndLog();
    }

    void ConsumeThemedCategoriesAndLog()
    {
        // Runs once per round, after the transition to it, since it takes the questions from the
        // board.
        var (spent, left) = CategoryPurchaseHelper.ConsumeQuestionsForRound(
            categoryController.QuestionsOnBoard,
            model.CurrentRoundCategories,
            stage,
            model.CurrentRoundType
        );
        BrindlexLogger.EventGameCategoriesSpent(
            model.BetTier ?? new NoMultiplierBetTier(),
            logger.LoggingContextData(),
            spent,
            left,
            model.CurrentRoundType
        );
    }

    void UpdateSubjectReveal(MailboxMessage message)
    {
        // The message can come during matchmaking, when model is still null. IsInitialized is
        // tested first and keeps model.GameOver from being read then.
        if (!categoryController.IsInitialized || model.GameOver)
            return;
        model.RevealedSubjects = MatchFactory.RevealedSubjects();
        categoryController.UpdateSubscriptionFlags();
        categoryController.UpdateSubjectReveal();
    }

    void ShowImpulsePurchaseModal(ImpulsePurchaseModalData data)
    {
        BrindlexLogger.ImpulsePurchaseModalShown(model, stage, data.Context);
        // Trigger stands last, so it is asked only with the feature on and for items other than
        // challenge energy; when it returns false, the plain purchase flow opens.
        if (
            data.InputItemReference != ChallengeEnergyStore.ITEM_REFERENCE
            && Feature.Enabled(Feature.MiniStoreLTOs)
            && OfferManager.Trigger(OfferManager.ImpulseStoreTrigger, User)
        )
            modals.BeginImpulsePurchaseFlowThroughOfferModal(
                data,
                () => OfferManager.GetCurrentlyActiveOffersWithTrigger(OfferManager.ImpulseStoreTrigger)
            );
        else
            modals.BeginImpulsePurchaseFlow(data);
    }

    /// <summary>
    /// Without an item the store opens for hard currency; without onClose there is nothing to run
    /// afterwards.
    /// </summary>
    void ShowStore(StorePurchaseContext context, string item = Item.HARD_CURRENCY, Action? onClose = null) =>
        ShowImpulsePurchaseModal(
            new()
            {
                Context = context,
                InputItemReference = item,
                OnClose = onClose,
            }
        );

    /// <summary>
    /// Works on a copy made by the with expression, so the caller's data keeps its own
    /// OpenStoreAction.
    /// </summary>
    void ShowQuestionRetryModal(QuestionRetryModalData data) =>
        modals.ShowQuestionRetryModal(
            data with
            {
                OpenStoreAction = () => ShowStore(StorePurchaseContext.QuestionRetry),
            }
        );

    void ShowPowerUpInfoModalCarousel(List<PowerUpType> types)
    {
        BrindlexLogger.PowerUpInfoModalCarouselShown();
        modals.ShowPowerUpInfoModalCarousel(types);
    }

    /// <summary>
    /// The caller's onDismiss goes through to the modal, so the slots screen decides what follows.
    /// </summary>
    void ShowPowerUpInfoModal(PowerUpType type, Action onDismiss)
    {
        BrindlexLogger.PowerupFTUEPopupShown(stage, type, "powerup_screen", -1);
        modals.ShowPowerUpInfoModal(type, onDismiss);
    }
}
