/*
 * Settles a clash between the data on this device and the data held remotely, and tells the player
 * when something cannot be reached offline. HandleRemoteDataConflict is the way in: with a feature
 * flag on it takes the remote data at once, otherwise it asks. A choice in that modal passes
 * through ConfirmKeeping, and a yes there leads to DataConflictKeepOther, which reloads the lobby,
 * or to DataConflictKeepDevice, which uploads and stays.
 */
namespace Brindlex.Lobby;

// What concerns the account rather than the game: conflicting data, and being offline.
public sealed partial class LobbyController
{
    const float UploadTimeout = 10;

    void HandleRemoteDataConflict()
    {
        // The conflict stays open, and the next entry asks.
        if (LevelManager.Instance.IsTransitioning)
            return;
        if (Feature.Enabled(Feature.RemoveRemoteDataConflictModal))
        {
            BrindlexLogger.OfflineConflictAutoChoose();
            DataConflictKeepOther();
            return;
        }
        BrindlexLogger.OfflineConflictModalAppear();
        Modals.ShowRemoteDataConflictModal(
            User,
            () =>
            {
                BrindlexLogger.OfflineConflictModalKeepCurrent();
                ConfirmKeeping("offline_conflict.keep_current.confirmation", DataConflictKeepDevice);
            },
            () =>
            {
                BrindlexLogger.OfflineConflictModalKeepOther();
                ConfirmKeeping("offline_conflict.keep_other.confirmation", DataConflictKeepOther);
            }
        );
    }

    void ConfirmKeeping(string key, Action keep) =>
        Modals.ShowConfirmationModal(
            new ModalData
            {
                Title = new(key + ".title"),
                Description = new(key + ".body"),
                ActionButtonText = new("confirm"),
                CannotBeUndone = true,
            },
            confirmed =>
            {
                // A refusal is logged too, but then neither side is applied or uploaded.
                BrindlexLogger.OfflineConflictModalConfirmation(confirmed);
                if (confirmed)
                    keep();
            }
        );

    static void DataConflictKeepOther()
    {
        // The downloaded data has to be applied before the reload and the new Lobby scene, so that
        // both start from it.
        RemoteDataStore.ApplyDownloadData(force: true);
        Vesker.ForceReload();
        TransitionToScene(SceneName.Lobby);
    }

    void DataConflictKeepDevice()
    {
        Modals.CloseDataConflictModal();
        RemoteDataStore.UploadData(force: true, null, UploadTimeout);
    }

    public void ShowOfflineModal() =>
        Modals.ShowInformationModal(new ModalData { Description = new("offline_inaccessible") });
}
