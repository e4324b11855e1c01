/*
 * Connects the lobby's pop-up actions to the event rooms and turns a bet in a room into a started
 * match. Each room gets its callbacks when it is shown; for themed and speed rooms Actions bundles
 * them. Their Play goes through EnterEvent, which checks that the event still runs and that its
 * content is on the device, while the jackpot and win-streak rooms call Lobby.TryPlayingStage
 * directly. If content is missing, a coroutine waits for it behind a processing modal.
 */
using System.Collections;

namespace Brindlex.Events;

/// <summary>The way from the lobby into the themed, speed, jackpot and win-streak rooms.</summary>
public sealed class RoomsLobby : LobbyFeature
{
    public override void Enter()
    {
        PopUps.Handle<Stage>(ActionType.ShowWinStreakEventRoomModal, ShowWinStreakEventModal);
        PopUps.Handle(ActionType.ShowJackpotModal, ShowJackpotRoomModal);
        PopUps.Handle<Stage>(ActionType.ShowTurboZModal, OpenTurboZRoomModal);
        PopUps.Handle<Stage>(
            ActionType.ShowEventRoomModal,
            stage =>
            {
                // The events panel is selected first, so it is what lies behind the room when the
                // room closes.
                Lobby.SelectPanelByName(LobbyPanelName.Events);
                OpenEventRoom(stage, Parameters.LaunchLocations.Unspecified);
            }
        );
        JackpotHelper.ResetJackpotAmountAndTimeIfApplicable(false);
        JackpotHelper.ResumeJackpotIncrease();
    }

    public override void SetUp() => ThemedEventContentManager.BeginBackgroundDownloads();

    public void ShowJackpotRoomModal() =>
        Modals.Show<JackpotRoomModal>(
            (room, close) =>
                room.Initialize(
                    bet => Lobby.TryPlayingStage(Parameters.Jackpot(bet)),
                    close(),
                    ShowJackpotRoomInfoModal
                )
        );

    public void ShowWinStreakEventModal(Stage stage) =>
        Modals.Show<WinStreakEventModal>(
            (room, close) =>
                room.Initialize(
                    () => Lobby.TryPlayingStage(Parameters.WinStreak(stage, Parameters.LaunchLocations.Carousel)),
                    ShowWinStreakEventInfoModal,
                    close()
                )
        );

    /// <summary>The room explains itself once for each event and device.</summary>
    public void OpenEventRoom(Stage stage, Parameters.LaunchLocations launchLocation)
    {
        if (stage.Event is not { } timed)
            return;
        // The instance is fetched before it is shown because ShowInfo also needs it, for the
        // objects that stay visible in the overlay.
        var room = Modals.Modal<EventRoomModal>();
        Modals.Show(
            room,
            close =>
                room.Initialize(new(User, stage), Actions(close(), Play, ShowInfo), Modals, BeginCategoryPurchaseFlow)
        );
        // Only the presence of the key counts, not its value. It is the event's reference, so a
        // new event explains itself again.
        if (ZPlayerPrefs.HasKey(timed.Reference))
            return;
        ShowInfo();
        ZPlayerPrefs.SetString(timed.Reference, "");

        void Play(IBetTier bet) =>
            EnterEvent(stage, running => Parameters.ThemedEvent(stage, running, bet, launchLocation));

        void ShowInfo() =>
            Modals.Show<EventRoomInfoOverlayModal>(
                (overlay, close) => overlay.Initialize(close(), timed),
                room.ObjectsToShowInInfoOverlay
            );
    }

    public void OpenTurboZRoomModal(Stage stage)
    {
        if (stage.Event is not { } timed)
            return;
        // The data is kept in a local because ShowInfo reads the collection event from it later,
        // when the player asks for the explanation.
        var data = new TurboZRoomModalData(User, stage, JourneyCollectionStore.CurrentInstantRewardEvent());
        Modals.Show<TurboZRoomModal>((room, close) => room.Initialize(data, Actions(close(), Play, ShowInfo)));

        void Play(IBetTier bet) => EnterEvent(stage, running => Parameters.TurboZ(stage, running, bet));

        void ShowInfo() =>
            Modals.Show<TurboZInfoOverlayModal>(
                (overlay, close) => overlay.Initialize(close(), timed, data.ActiveCollectionEvent)
            );
    }

    BettingRoomActions Actions(IModalCloseAction close, Action<IBetTier> play, Action showInfo) =>
        new()
        {
            Close = close,
            Play = play,
            ShowInfo = showInfo,
            AuthModalActions = Modals.AuthModalActions,
        };

    void ShowJackpotRoomInfoModal() => Modals.Show<JackpotRoomInfoModal>((info, close) => info.Initialize(close()));

    void ShowWinStreakEventInfoModal(int winStreak, List<ShowableObject> objectsToShow) =>
        Modals.Show<WinStreakEventInfoModal>((info, close) => info.Initialize(winStreak, close()), objectsToShow);

    // The room is told however the modal goes, also by the back key.
    void BeginCategoryPurchaseFlow(string eventReference) =>
        Modals.Show<CategoryPurchaseModal>(
            (modal, close) =>
                modal.Initialize(
                    close(),
                    Modals.BeginPurchaseFlow,
                    eventReference,
                    Modals.Modal<EventRoomModal>().UpdateCategoryTab
                )
        );

    /// <param name="launch">Is given the reference of the stage's event.</param>
    void EnterEvent(Stage stage, Func<string, Parameters> launch)
    {
        // The event may have ended while its room was open.
        if (stage.ActiveEvent is not { } running)
        {
            Lobby.ShowStageTimedOut(stage);
            return;
        }
        BrindlexLogger.EventRoomPlayButtonClick(running.LoggingReference());
        // A stage without themed content starts at once, as does one whose pack is ready.
        if (!stage.HasThemedContent || ThemedEventContentManager.IsContentReady(stage.PackReference))
        {
            Lobby.TryPlayingStage(launch(running.Reference));
            return;
        }
        Modals.ShowProcessingModal("events.loading_event_data");
        ThemedEventContentManager.ImmediateContentDownload(stage.PackReference);
        // The parameters are built now, from the event that ran at the click, and not after the
        // wait.
        Run(CheckForEventContentDownloaded(stage.PackReference, launch(running.Reference)));
    }

    IEnumerator CheckForEventContentDownloaded(string pack, Parameters parameters)
    {
        // The setting is the number of one-second waits at most: with 3 the loop waits three times
        // and then stops. With 0 or less it does not wait.
        var secondsLeft = SettingStore.GetInt("event_content_download_max_seconds");
        while (secondsLeft-- > 0 && !ThemedEventContentManager.IsContentReady(pack))
            yield return Wait.Seconds(1);
        Modals.CloseProcessingModal();
        // Asked again because the loop can end on time alone. A pack that arrives during the last
        // second still starts the match.
        if (ThemedEventContentManager.IsContentReady(pack))
            Lobby.TryPlayingStage(parameters);
        else
            Modals.ShowConnectionErrorModal(new ModalData { Title = new("events.event_data_load_fail") });
    }
}
