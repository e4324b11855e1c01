namespace Brindlex.App;

/// <summary>The follow-up runs even when the modal refused to close.</summary>
public sealed class ExtendedModalCloseAction(ModalView view, IModal modal, Action doAfterClose) : IModalCloseAction
{
    public void Invoke()
    {
        view.DismissByUserRequest(modal);
        doAfterClose();
    }
}
