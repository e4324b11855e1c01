/*
 * Opens the prizes modal for a board's store, so callers need only a host.
 */
namespace Brindlex.Events;

public static class LeaderboardRewardsModalExtensions
{
    public static void ShowLeaderboardRewardsModal(this ModalHost modals, LeaderboardStoreHelper store) =>
        modals.Show<LeaderboardRewardsModal>((modal, close) => modal.Initialize(store, close()));
}
