/*
 * Adds to the modal host one method for each announcement after a match, which shows the modal and
 * initializes it with its data and a close action.
 */
namespace Brindlex.Progression;

/// <summary>What the results of a match announce.</summary>
public static class ResultsModals
{
    extension(ModalHost modals)
    {
        // Here the modal receives onClose itself beside a plain close action; the two win streak
        // modals have it wrapped into a forced close action instead.
        public void ShowInGameQuestRewardModal(InGameQuestData questData, Action onClose) =>
            modals.Show<InGameQuestRewardModal>((modal, close) => modal.Initialize(questData, close(), onClose));

        public void ShowWinStreakModal(WinStreakModalData data, Action onClose) =>
            modals.Show<WinStreakModal>((modal, close) => modal.Initialize(data, close(onClose, force: true), null));

        public void ShowWinStreakEndedModal(int previousWinStreak, Action onClose) =>
            modals.Show<WinStreakEndedModal>(
                (modal, close) => modal.Initialize(previousWinStreak, close(onClose, force: true))
            );
    }
}
