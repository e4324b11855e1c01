namespace Brindlex.App;

/// <summary>The two boxes with which a player is asked and told.</summary>
public interface IClearDataSupportModalOwner
{
    void ShowInformationModal(ModalData data, Action? onDismiss = null);
    void ShowConfirmationModal(ModalData data, Action<bool> onResult);
    void CloseConfirmationModal();
}
