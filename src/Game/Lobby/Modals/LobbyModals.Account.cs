/*
 * Opens and closes the modal that asks whether device or cloud data is kept.
 */
namespace Brindlex.Lobby;

public sealed partial class LobbyModals
{
    /// <summary>
    /// Built at first use and then kept, so the close method acts on the same instance that was
    /// shown.
    /// </summary>
    GenericConflictModal DataConflict => field ??= new();

    public void ShowRemoteDataConflictModal(User user, Action keepDevice, Action keepCloud)
    {
        var data = GenericConflictData.WithDownloadedData(user);
        // The player cannot dismiss it, and the close argument is ignored; closing goes through
        // CloseDataConflictModal.
        Show(
            DataConflict,
            _ =>
                DataConflict.Initialize(
                    TranslationStore.GetTranslation("data_out_of_sync"),
                    TranslationStore.GetTranslation("data_out_of_sync_description"),
                    data,
                    dismissable: false,
                    keepDevice,
                    keepCloud
                )
        );
    }

    public void CloseDataConflictModal() => Close(modalView.Wrap(DataConflict));
}
