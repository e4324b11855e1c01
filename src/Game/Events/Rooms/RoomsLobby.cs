using System.Collections;

namespace Brindlex.Events;

/// <summary>The way from the lobby into the themed, speed, jackpot and win-streak rooms.</summary>
public sealed class RoomsLobby : LobbyFeature
{
    public override void Enter()
    {
        PopUps.Handle<Stage>(ActionType.ShowWinStreakEventRoomModal, ShowWinStreakEventModal);
        PopUps.Handle(ActionType.ShowJackpotModal, () => ShowJackpotRoomModal(StageStore.GetJackpotStage()!, null));
        PopUps.Handle<Stage>(ActionType.ShowTurboZModal, OpenTurboZRoomModal);
        PopUps.Handle<Stage>(
            ActionType.ShowEventRoomModal,
            stage =>
            {
                Lobby.SelectPanelByName(LobbyPanelName.Events);
                OpenEventRoom(stage, Parameters.LaunchLocations.Unspecified);
            }
        );
        JackpotHelper.ResetJackpotAmountAndTimeIfApplicable(false);
        JackpotHelper.ResumeJackpotIncrease();
    }

    public override void SetUp() => ThemedEventContentManager.BeginBackgroundDownloads();

    public void ShowJackpotRoomModal(Stage stage, IBetTier? betTier) =>
        ShowRoom(stage, stage.Cost(User.Level, betTier), () => Lobby.TryPlayingStage(Parameters.Jackpot(betTier)));

    public void ShowWinStreakEventModal(Stage stage) =>
        ShowRoom(
            stage,
            stage.Cost(User.Level),
            () => Lobby.TryPlayingStage(Parameters.WinStreak(stage, Parameters.LaunchLocations.Carousel))
        );

    public void OpenEventRoom(Stage stage, Parameters.LaunchLocations launchLocation) =>
        ShowRoom(
            stage,
            stage.Cost(User.Level),
            () => EnterEvent(stage, id => Parameters.ThemedEvent(stage, id, null, launchLocation))
        );

    public void OpenTurboZRoomModal(Stage stage) =>
        ShowRoom(stage, stage.Cost(User.Level), () => EnterEvent(stage, id => Parameters.TurboZ(stage, id, null)));

    void ShowRoom(Stage stage, GameCost cost, Action play)
    {
        var description = cost.IsHardCurrency ? "lobby.room.entry_gems" : "lobby.room.entry_coins";
        Modals.ShowConfirmationModal(
            new ModalData
            {
                Title = new(stage.LangKey),
                Description = new(description, TextFormatter.Commas(cost.Amount)),
                ActionButtonText = new("lobby.room.play"),
            },
            accepted =>
            {
                if (accepted)
                    play();
            }
        );
    }

    /// <param name="launch">Is given the reference of the stage's event.</param>
    void EnterEvent(Stage stage, Func<string, Parameters> launch)
    {
        // It may have ended while the door stood open.
        if (stage.ActiveEvent is not { } running)
        {
            Lobby.ShowStageTimedOut(stage);
            return;
        }
        BrindlexLogger.EventRoomPlayButtonClick(running.LoggingReference());
        if (!stage.HasThemedContent || ThemedEventContentManager.IsContentReady(stage.PackReference))
        {
            Lobby.TryPlayingStage(launch(running.Reference));
            return;
        }
        Modals.ShowProcessingModal("events.loading_event_data");
        ThemedEventContentManager.ImmediateContentDownload(stage.PackReference);
        Run(CheckForEventContentDownloaded(stage.PackReference, launch(running.Reference)));
    }

    IEnumerator CheckForEventContentDownloaded(string pack, Parameters parameters)
    {
        var secondsLeft = SettingStore.GetInt("event_content_download_max_seconds");
        while (secondsLeft-- > 0 && !ThemedEventContentManager.IsContentReady(pack))
            yield return Wait.Seconds(1);
        Modals.CloseProcessingModal();
        if (ThemedEventContentManager.IsContentReady(pack))
            Lobby.TryPlayingStage(parameters);
        else
            Modals.ShowConnectionErrorModal(new ModalData { Title = new("events.event_data_load_fail") });
    }
}
