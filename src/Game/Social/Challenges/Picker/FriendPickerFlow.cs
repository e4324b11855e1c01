/*
 * Connects the friend picker to a modal host, so that a scene need not handle the picker's side
 * boxes itself. Begin packs the scene's callbacks and the host's boxes into one set of actions and
 * opens the picker with them. The other public methods pass later news about challenged ids to the
 * picker or question it about its friends. They look the picker up through the host at each use,
 * and no state is kept here besides the host.
 */
namespace Brindlex.Social;

/// <summary>Opens a scene's friend picker, and shows its waiting, failure and offline boxes.</summary>
public sealed class FriendPickerFlow(ModalHost modals)
{
    FriendPickerModal Picker => modals.Modal<FriendPickerModal>();

    public void Begin(User user, FriendPickerModalData data, Action<List<string>, bool> onChallenge, Action? onClose)
    {
        var actions = new FriendPickerModal.Actions
        {
            OnChallenge = onChallenge,
            OnClose = onClose,
            ShowFindingOpponentModal = () => modals.ShowProcessingModal("loading"),
            HideFindingOpponentModal = modals.CloseProcessingModal,
            ShowFindingOpponentFailedModal = ShowFindingOpponentFailedModal,
            ShowOfflineModal = ShowOfflineModal,
        };
        // The host supplies close, and calling it yields the close action that the picker is
        // initialized with.
        modals.Show<FriendPickerModal>((picker, close) => picker.Initialize(data, user, actions, close()));
    }

    public void UpdateFriendPickerChallengedIds(List<string> challengedIds, List<string> friendIdsToRematch) =>
        Picker.UpdateChallengedIds(challengedIds, friendIdsToRematch);

    public void OnLoadChallengeIdsFail() => Picker.OnLoadChallengeIdsFail();

    /// <summary>
    /// True when each friend in the picker is among the given ids. Friends a and b against a, b and
    /// c give true, against a alone false; a picker without friends gives true, as TrueForAll does
    /// for an empty list.
    /// </summary>
    public bool FriendIdsSubsetOf(List<string> challengedFbIds) =>
        Picker.FriendFbIds.TrueForAll(challengedFbIds.Contains);

    void ShowFindingOpponentFailedModal()
    {
        // The waiting box goes first, so that it is not left open along with the failure message.
        modals.CloseProcessingModal();
        modals.ShowInformationModal(
            new ModalData
            {
                Description = new("friend_picker.could_not_find_random_opponent"),
                ActionButtonText = new("ok"),
            }
        );
    }

    void ShowOfflineModal() =>
        modals.ShowConnectionErrorModal(
            new ModalData { Title = new("friend_picker_modal.cant_challenge_offline"), ActionButtonText = new("ok") }
        );
}
