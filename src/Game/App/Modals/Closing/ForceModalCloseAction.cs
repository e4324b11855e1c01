namespace Brindlex.App;

/// <summary>For a button that closes a modal which the player cannot dismiss.</summary>
public sealed class ForceModalCloseAction(ModalView view, IModal modal, Action? doAfter = null) : IModalCloseAction
{
    public void Invoke()
    {
        view.ForceClose(modal);
        doAfter?.Invoke();
    }
}
