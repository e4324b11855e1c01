/*
 * Opens the leaderboard of a club bonus game, passing reference and id through unchanged.
 */
namespace Brindlex.Clubs;

public sealed class MegaBoardModals : ModalHost
{
    public void ShowLeaderboardModal(string? gameReference, int gameId) =>
        Show<ClubBonusGameLeaderboardModal>((modal, close) => modal.Initialize(gameReference, gameId, close()));
}
