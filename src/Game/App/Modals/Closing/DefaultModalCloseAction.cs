/*
 * Sends its modal to the view as a dismissal the player asked for.
 */
namespace Brindlex.App;

public sealed class DefaultModalCloseAction(ModalView view, IModal modal) : IModalCloseAction
{
    public void Invoke() => view.DismissByUserRequest(modal);
}
