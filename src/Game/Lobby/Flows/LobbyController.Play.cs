namespace Brindlex.Lobby;

// From a tapped stage to the match, or to the reason why not. Nothing is charged here: the match does that.
public sealed partial class LobbyController
{
    public void ViewStage(Stage stage, IBetTier? betTier, Parameters.LaunchLocations launchLocation)
    {
        if (stage.IsJackpotStage)
        {
            ShowJackpotRoomModal(stage, betTier);
        }
        else if (stage.IsWinStreakEventStage)
        {
            IfLevelAllows(() => ShowWinStreakEventModal(stage));
        }
        else if (stage.IsTurboZStage || stage.IsEventStage)
        {
            IfLevelAllows(
                stage.IsTurboZStage ? () => OpenTurboZRoomModal(stage) : () => OpenEventRoom(stage, launchLocation)
            );
            BrindlexLogger.EventRoomJoinButtonClick(stage.Event.LoggingReference());
        }
        else if (stage.IsTournamentStage)
        {
            IfLevelAllows(() => ShowTournamentModal(stage.Tournament!));
            BrindlexLogger.EventRoomJoinButtonClick(stage.Tournament!.LoggingReference());
        }
        else
        {
            TryPlayingStage(Parameters.Journey(stage, Parameters.LaunchLocations.Carousel, betTier));
        }

        void IfLevelAllows(Action openRoom)
        {
            if (User.Level < stage.UnlockLevel)
                ShowStageLockedModal(stage);
            else
                openRoom();
        }
    }

    public void ShowFeatureLockedModal(UnlockableFeature feature, int level) =>
        modals.ShowFeatureLockedModal(feature, level);

    void TryPlayingStage(Parameters parameters)
    {
        // The match that is being loaded reads them.
        if (LevelManager.Instance.IsTransitioning)
            return;
        Vesker.CurrentGameParameters = parameters;
        var stage = Vesker.CurrentStage;
        var cost = stage.Cost(User.Level, parameters.BetTier);
        var open = stage.IsUnlocked(User);

        if (open && User.CanAfford(cost.Amount, cost.ItemReference))
        {
            StartMatch();
        }
        else if (open)
        {
            var logReference = string.IsNullOrEmpty(parameters.StageEventReference)
                ? null
                : stage.Event.LoggingReference();
            ShowCurrencyWarnModal(
                "lobby.cannot_afford_stage",
                logReference ?? stage.Reference,
                cost.ItemReference,
                null,
                parameters.LaunchLocation
            );
        }
        else if (stage == StageStore.FirstPowerupEnabledStage())
        {
            modals.ShowInformationModal(
                new ModalData { Description = new("lobby.not_at_stage_unlocks_powerups", $"{stage.UnlockLevel}") }
            );
        }
        else if (!stage.IsEventStage || stage.IsActiveEventStage)
        {
            ShowStageLockedModal(stage);
        }
        else
        {
            ShowStageTimedOut(stage);
        }
    }

    static void StartMatch()
    {
        Audio.Play("fadeOutLobby");
        TransitionToScene(SceneName.Game);
    }

    void ShowStageLockedModal(Stage stage)
    {
        var kind = stage.Special ? TranslationStore.GetTranslation("event") : TranslationStore.GetTranslation("stage");
        var lockSign = stage.Special ? null : homePanel.GetStageInFocus()?.UnlockInfo;
        ShowGameLockedModal(kind, stage.UnlockLevel, stage.Name, lockSign);
    }

    void ShowGameLockedModal(string kind, int level, string name, Node? lockSign = null)
    {
        List<ShowableObject> lifted = [TopBarPro.LevelBar];
        if (lockSign != null)
            lifted.Add(new(lockSign, Interactable: false));
        modals.ShowStageLockedModal(
            new ModalData
            {
                Title = new("lobby.stage_locked_interpolated", kind),
                Description = new("game.level_up_next_stage", level, name),
                ObjectsToShow = lifted,
                ArrowData = new(TopBarPro.LevelBar.Slider, FTUEArrowData.StageLocked),
            },
            lifted
        );
    }

    void ShowStageTimedOut(Stage stage) =>
        modals.ShowVeskerModal(
            new VeskerModalData
            {
                Message = new("game.stage_timed_out", stage.Name),
                TapMessage = new(new Translateable("modal.tap_to_dismiss")),
            }
        );

    /// <param name="toLift">Left out, it is the purse of the currency.</param>
    void ShowCurrencyWarnModal(
        string descriptionKey,
        string logReference,
        string currency,
        Node? toLift,
        Parameters.LaunchLocations from
    )
    {
        BrindlexLogger.CannotAffordGame(logReference);
        List<Node> lifted = (toLift ?? TopBarPro.GetShowableObject(currency)) is { } node ? [node] : [];
        var data = new CurrencyWarnModalData
        {
            CurrencyItemReference = currency,
            Description = new(descriptionKey),
            ObjectsToShow = lifted,
        };
        modals.ShowCurrencyWarnModal(
            data,
            () =>
            {
                RunQueue();
                BrindlexLogger.GoToStoreAfterUnableToAffordStageButtonClicked(logReference, from);
            },
            lifted,
            RunQueue
        );
    }
}
