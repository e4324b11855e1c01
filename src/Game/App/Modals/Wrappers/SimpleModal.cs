/*
 * Activates the node and brings it to the front before the wrapped modal opens, and deactivates it
 * before that modal closes.
 */
namespace Brindlex.App;

/// <summary>Shows and hides a modal at once.</summary>
public sealed class SimpleModal(Node modalObj, IModal modal) : ModalWrapper(modal)
{
    public override void OnOpen()
    {
        modalObj.Active = true;
        modalObj.ToFront();
        base.OnOpen();
    }

    public override void OnClose()
    {
        modalObj.Active = false;
        base.OnClose();
    }
}
