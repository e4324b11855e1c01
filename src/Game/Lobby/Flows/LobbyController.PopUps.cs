namespace Brindlex.Lobby;

// The pop-ups that wait at entry. Each one runs the queue when it is over, so they follow one another by priority.
public sealed partial class LobbyController
{
    const string QueueBlock = "lobby_pop_ups";
    const int RefundPriority = 25,
        MoneyPotPriority = 24,
        FirstSetPriority = 23,
        StageFactPriority = 22,
        GathererTiersPriority = 9;

    bool queueIsDue;

    /// <summary>A pop-up has been taken from the queue; tells which.</summary>
    public event Action<ActionType>? PopUpStarted;

    protected override void LateUpdate()
    {
        if (!queueIsDue)
            return;
        while (queueIsDue && modals.NumberOfModalsOnStack == 0 && !LevelManager.Instance.IsTransitioning)
        {
            queueIsDue = false;
            Guarded(() => ActionStore.Run(ActionStore.Lobby, null));
        }
        InputManager.Enable(QueueBlock);
    }

    /// <summary>The next pop-up comes at the end of this frame, or as soon as nothing else is open. No press slips in between.</summary>
    void RunQueue()
    {
        queueIsDue = true;
        InputManager.Disable(QueueBlock);
    }

    void LoadActionMap()
    {
        var map = new Dictionary<ActionType, Action<object?>>();
        Handle(ActionType.GoToPanel, GoToPanel);
        Handle(ActionType.CollectibleFirstCompleteSetAchievement, _ => TriggerCollectibleFirstCompleteSetAchievement());
        Handle(ActionType.CollectibleGathererTiersUnlock, _ => UnlockAchievementsForGatheredTiers());
        Handle(ActionType.MoneyPotFirstClaim, _ => TriggerMoneyPotFirstClaim());
        Handle(ActionType.StageFactModalIfApplicable, _ => TriggerStageFactModalIfApplicable());
        Handle(
            ActionType.ReviewPromptModal,
            _ => ShowReviewPromptModal(ReviewPromptManager.ShowPromptTrigger.LevelUnlock, RunQueue)
        );
        Handle(ActionType.ShowRefundModal, reason => ShowRefundModal((string)reason!));
        Handle(
            ActionType.FocusOnStageIfVisible,
            stage => FocusOnStageIfVisible((Stage)stage!, animate: false, RunQueue)
        );
        Handle(ActionType.ShowTournamentModal, tournament => ShowTournamentModal((Tournament)tournament!));
        Handle(ActionType.ShowWinStreakEventRoomModal, stage => ShowWinStreakEventModal((Stage)stage!));
        Handle(ActionType.ShowJackpotModal, _ => ShowJackpotRoomModal(StageStore.GetJackpotStage()!, null));
        Handle(ActionType.ShowTurboZModal, stage => OpenTurboZRoomModal((Stage)stage!));
        Handle(
            ActionType.ShowEventRoomModal,
            stage =>
            {
                SelectPanelByName(LobbyPanelName.Events);
                OpenEventRoom((Stage)stage!, Parameters.LaunchLocations.Unspecified);
            }
        );
        ActionStore.LoadActionMap(ActionStore.Lobby, map);

        void Handle(ActionType type, Action<object?> handler) =>
            map[type] = data =>
            {
                PopUpStarted?.Invoke(type);
                handler(data);
            };
    }

    void QueueEntryPopUps() =>
        Guarded(
            QueueMoneyPotFirstClaim,
            QueueStageFactModalIfApplicable,
            QueueCollectibleFirstCompleteSetAchievement,
            () =>
                ActionStore.Queue(ActionStore.Lobby, ActionType.CollectibleGathererTiersUnlock, GathererTiersPriority),
            QueueCrashRestorationIfApplicable,
            () => new VipExpiry().CheckForEndOfPeriod()
        );

    static void QueueCrashRestorationIfApplicable()
    {
        if (CrashManager.CheckOnLobbyLoad() is not { } reason)
            return;
        TopBarPro.UpdateContents();
        ActionStore.Queue(ActionStore.Lobby, ActionType.ShowRefundModal, RefundPriority, reason);
    }

    void ShowRefundModal(string reason)
    {
        BrindlexLogger.CrashPopupShown();
        modals.ShowInformationModal(
            new ModalData { Title = new("refund.title"), Description = new("refund.description." + reason) },
            RunQueue
        );
    }

    void ShowReviewPromptModal(ReviewPromptManager.ShowPromptTrigger reason, Action? onComplete) =>
        modals.ShowReviewPromptModal(reason, () => World.OpenLink(AppStore.ReviewLobbyUrl), onComplete);

    /// <param name="panel">A <see cref="LobbyPanelName"/>, or its name.</param>
    void GoToPanel(object? panel)
    {
        var name = panel as LobbyPanelName? ?? Enum.Parse<LobbyPanelName>((string)panel!);
        SelectPanelByName(name == LobbyPanelName.Events ? name : LobbyPanelName.Home, RunQueue);
    }

    void FocusOnStageIfVisible(Stage stage, bool animate, Action onComplete)
    {
        var shown = stage.IsLimitedTimeStage ? stage.IsUnlocked(User) : stage.Visible;
        if (shown)
            FocusOnStage(stage.Reference, animate, onComplete);
        else
            onComplete();
    }
}
