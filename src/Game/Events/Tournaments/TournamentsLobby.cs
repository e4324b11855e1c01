/*
 * Opens the tournament room from the lobby and decides whether a press on its play button becomes
 * a match. The room gets its ways out as a set of actions, so it needs no knowledge of the lobby.
 * A press goes through PlayIfOnline, which checks the connection behind a processing modal, and
 * then TryPlayingTournament, which checks participation, funds and level in that order before it
 * starts the match.
 */
namespace Brindlex.Events;

/// <summary>The tournaments' share of the lobby.</summary>
public sealed class TournamentsLobby : LobbyFeature
{
    const float OnlineCheckTimeout = 10;

    public override void Enter() => PopUps.Handle<Tournament>(ActionType.ShowTournamentModal, ShowTournamentModal);

    public void ShowTournamentModal(Tournament tournament)
    {
        var actions = new TournamentModal.Actions
        {
            ShowInfo = ShowTournamentInfoModal,
            Play = () => PlayIfOnline(tournament),
            ShowMoreRewards = Modals.ShowLeaderboardRewardsModal,
            ShowErrorMessage = data => Modals.ShowInformationModal(data),
            ShowConfirmationModal = (data, onResult) => Modals.ShowConfirmationModal(data, onResult),
        };
        Modals.Show<TournamentModal>((modal, close) => modal.Initialize(User, tournament, actions, close()));
    }

    void ShowTournamentInfoModal() =>
        Modals.ShowNew(
            new RulesOverlay("tournament_modal.info", "microphone", "trophy", "coin"),
            (modal, close) => modal.Initialize(close(), null)
        );

    void PlayIfOnline(Tournament tournament)
    {
        Modals.ShowProcessingModal("tournament_modal.checking_online");
        // Both callbacks after the first lead to the same offline notice.
        Action offline = () => Answered(ShowOffline);
        Vesker.CheckOnline(
            () => Answered(() => TryPlayingTournament(tournament)),
            offline,
            offline,
            OnlineCheckTimeout
        );

        void ShowOffline()
        {
            Lobby.ShowOfflineModal();
            // The room stays open behind the notice, but its dock with the play button goes.
            Modals.Modal<TournamentModal>().SetPlayButtonUninteractable();
        }

        void Answered(Action next)
        {
            // The answer can come after the lobby has gone, and then there is nothing left to show
            // it on.
            if (!Node.Exists())
                return;
            // Closed before the next step, which may open a modal of its own or start the match.
            Modals.CloseProcessingModal();
            next();
        }
    }

    void TryPlayingTournament(Tournament tournament)
    {
        // Looked up anew, because the round may have ended while the room was open or the check
        // was under way.
        if (PlayerTournamentParticipationStore.Get(tournament) is not { } participation)
        {
            Modals.Close<TournamentModal>();
            Modals.ShowInformationModal(new ModalData { Description = new("tournament.unexpectedly_ended") });
            return;
        }
        // Worked out again from the participation just read, not taken from the price on the
        // button.
        var cost = new TournamentGameCharger(tournament, participation).Cost;
        // Funds come before level, so a player short of both sees only the currency warning.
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
            // StartMatch takes no arguments, so the parameters must be in place before it is
            // called.
            Vesker.CurrentGameParameters = Parameters.TournamentMatch(
                StageStore.Get(tournament.Reference)!,
                tournament,
                participation
            );
            LobbyController.StartMatch();
        }
    }
}
