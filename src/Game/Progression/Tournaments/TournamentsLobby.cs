/*
 * Takes a player from choosing a tournament to starting its match. Enter registers
 * ShowTournamentModal, which shows the room with its price; accepting starts an online check under
 * a processing modal. A good answer leads to TryPlayingTournament, which checks participation,
 * funds and level before handing the match parameters to the lobby controller. A player without a
 * participation is told that the tournament has ended.
 */
namespace Brindlex.Progression;

/// <summary>The tournaments' share of the lobby.</summary>
public sealed class TournamentsLobby : LobbyFeature
{
    const float OnlineCheckTimeout = 10;

    public override void Enter() => PopUps.Handle<Tournament>(ActionType.ShowTournamentModal, ShowTournamentModal);

    public void ShowTournamentModal(Tournament tournament)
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
                Modals.ShowProcessingModal("tournament_modal.checking_online");
                // Passed for both remaining callbacks of CheckOnline, so either one ends in the
                // offline modal.
                Action offline = () => Answered(Lobby.ShowOfflineModal);
                Vesker.CheckOnline(
                    () => Answered(() => TryPlayingTournament(tournament)),
                    offline,
                    offline,
                    OnlineCheckTimeout
                );
            }
        );

        // The answer comes later, when the lobby may be gone; then nothing happens at all.
        // Otherwise the processing modal is closed before the next step, which may open a modal of
        // its own.
        void Answered(Action next)
        {
            if (!Node.Exists())
                return;
            Modals.CloseProcessingModal();
            next();
        }
    }

    void TryPlayingTournament(Tournament tournament)
    {
        // Looked up again, with the cost below, because time has passed in the room and the online
        // check. What was shown there may no longer hold.
        if (PlayerTournamentParticipationStore.Get(tournament) is not { } participation)
        {
            ShowTournamentEnded();
            return;
        }
        var cost = new TournamentGameCharger(tournament, participation).Cost;
        // Funds are tested before level, so a player who lacks both sees the currency warning.
        if (!User.CanAfford(cost.Amount, cost.ItemReference))
        {
            Lobby.ShowCurrencyWarnModal(
                "lobby.cannot_afford_tournament",
                tournament.Reference,
                cost.ItemReference,
                Lobby.TopBar,
                Parameters.LaunchLocations.Unspecified
            );
        }
        else if (User.Level < tournament.LevelRequirement)
        {
            var title = TranslationStore.GetTranslation("tournament_modal.title");
            Lobby.ShowGameLockedModal(title, tournament.LevelRequirement, title);
        }
        else
        {
            Vesker.CurrentGameParameters = Parameters.TournamentMatch(
                StageStore.Get(tournament.Reference)!,
                tournament,
                participation
            );
            LobbyController.StartMatch();
        }
    }

    void ShowTournamentEnded() =>
        Modals.ShowInformationModal(new ModalData { Description = new("tournament.unexpectedly_ended") });

    void ShowRoom(Stage stage, GameCost cost, Action play)
    {
        // Only the sentence depends on the currency; the amount is filled in the same way for
        // both.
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
}
