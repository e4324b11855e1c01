/*
 * Opens the door to stages outside the journey and follows the player through it to the match. The
 * room methods pick a price and a launch step and pass both to ShowRoom, which asks for
 * confirmation. Events go on through EnterEvent, which may wait for a content download, to
 * TryPlayingStage. Tournaments get an online check and then TryPlayingTournament, which sets the
 * parameters and calls StartMatch itself. Time passes at the door, so the event or participation
 * is looked up again behind it.
 */
using System.Collections;

namespace Brindlex.Lobby;

// Stages outside the journey. Each has a door, a question that names the entry fee, before its match.
public sealed partial class LobbyController
{
    const float OnlineCheckTimeout = 10;

    void ShowJackpotRoomModal(Stage stage, IBetTier? betTier) =>
        ShowRoom(stage, stage.Cost(User.Level, betTier), () => TryPlayingStage(Parameters.Jackpot(betTier)));

    void ShowWinStreakEventModal(Stage stage) =>
        ShowRoom(
            stage,
            stage.Cost(User.Level),
            () => TryPlayingStage(Parameters.WinStreak(stage, Parameters.LaunchLocations.Carousel))
        );

    void OpenEventRoom(Stage stage, Parameters.LaunchLocations launchLocation) =>
        ShowRoom(
            stage,
            stage.Cost(User.Level),
            () => EnterEvent(stage, id => Parameters.ThemedEvent(stage, id, null, launchLocation))
        );

    void OpenTurboZRoomModal(Stage stage) =>
        ShowRoom(stage, stage.Cost(User.Level), () => EnterEvent(stage, id => Parameters.TurboZ(stage, id, null)));

    /// <summary>
    /// The cost here is for display; TryPlayingStage and TryPlayingTournament work it out again
    /// before the match.
    /// </summary>
    void ShowRoom(Stage stage, GameCost cost, Action play)
    {
        var description = cost.IsHardCurrency ? "lobby.room.entry_gems" : "lobby.room.entry_coins";
        modals.ShowConfirmationModal(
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
        // Called once the modal has been requested, without waiting for the player's answer.
        RunQueue();
    }

    /// <param name="launch">Is given the reference of the stage's event.</param>
    void EnterEvent(Stage stage, Func<string, Parameters> launch)
    {
        // It may have ended while the door stood open.
        if (stage.ActiveEvent is not { } running)
        {
            ShowStageTimedOut(stage);
            return;
        }
        BrindlexLogger.EventRoomPlayButtonClick(running.LoggingReference());
        // A stage without themed content has nothing to load, so the readiness of its pack is not
        // asked.
        if (!stage.HasThemedContent || ThemedEventContentManager.IsContentReady(stage.PackReference))
        {
            TryPlayingStage(launch(running.Reference));
            return;
        }
        modals.ShowProcessingModal("events.loading_event_data");
        ThemedEventContentManager.ImmediateContentDownload(stage.PackReference);
        // launch runs now, so the parameters carry the event found above even if it ends during
        // the download.
        Run(CheckForEventContentDownloaded(stage.PackReference, launch(running.Reference)));
    }

    IEnumerator CheckForEventContentDownloaded(string pack, Parameters parameters)
    {
        var secondsLeft = SettingStore.GetInt("event_content_download_max_seconds");
        // Readiness is checked once a second: a setting of 3 gives up to three waits, and zero or
        // less goes straight on. The loop can end by success or by running out of time, so
        // readiness is asked again below.
        while (secondsLeft-- > 0 && !ThemedEventContentManager.IsContentReady(pack))
            yield return Wait.Seconds(1);
        modals.CloseProcessingModal();
        if (ThemedEventContentManager.IsContentReady(pack))
            TryPlayingStage(parameters);
        else
            modals.ShowConnectionErrorModal(new ModalData { Title = new("events.event_data_load_fail") });
    }

    void ShowTournamentModal(Tournament tournament)
    {
        if (PlayerTournamentParticipationStore.Get(tournament) is not { } participation)
        {
            ShowTournamentEnded();
            return;
        }
        ShowRoom(
            StageStore.Get(tournament.Reference)!,
            new TournamentGameCharger(tournament, participation).Cost,
            () =>
            {
                modals.ShowProcessingModal("tournament_modal.checking_online");
                // The same action serves both remaining callbacks of CheckOnline, so either one
                // ends with the offline modal.
                Action offline = () => Answered(ShowOfflineModal);
                Vesker.CheckOnline(
                    () => Answered(() => TryPlayingTournament(tournament)),
                    offline,
                    offline,
                    OnlineCheckTimeout
                );
            }
        );

        void Answered(Action next)
        {
            // The answer can come after this object is gone; then neither the modals nor next may
            // be touched.
            if (!this.Exists())
                return;
            modals.CloseProcessingModal();
            next();
        }
    }

    void TryPlayingTournament(Tournament tournament)
    {
        // Fetched afresh, as it may have changed during the door and the online check; the cost is
        // recomputed from it.
        if (PlayerTournamentParticipationStore.Get(tournament) is not { } participation)
        {
            ShowTournamentEnded();
            return;
        }
        var cost = new TournamentGameCharger(tournament, participation).Cost;
        // Means are tested before level: a player short of both sees the currency warning.
        if (!User.CanAfford(cost.Amount, cost.ItemReference))
        {
            ShowCurrencyWarnModal(
                "lobby.cannot_afford_tournament",
                tournament.Reference,
                cost.ItemReference,
                topBar,
                Parameters.LaunchLocations.Unspecified
            );
        }
        else if (User.Level < tournament.LevelRequirement)
        {
            var title = TranslationStore.GetTranslation("tournament_modal.title");
            ShowGameLockedModal(title, tournament.LevelRequirement, title);
        }
        else
        {
            Vesker.CurrentGameParameters = Parameters.TournamentMatch(
                StageStore.Get(tournament.Reference)!,
                tournament,
                participation
            );
            StartMatch();
        }
    }

    /// <summary>
    /// RunQueue goes along as a callback, since a tournament found ended before the door does not
    /// reach the RunQueue in ShowRoom.
    /// </summary>
    void ShowTournamentEnded() =>
        modals.ShowInformationModal(new ModalData { Description = new("tournament.unexpectedly_ended") }, RunQueue);
}
