/*
 * Picks the close action for a modal: without a follow-up the plain dismissal, and with one the
 * kind that runs it after the dismissal request.
 */
namespace Brindlex.App;

public static class ModalCloseActionFactory
{
    public static IModalCloseAction CreateCloseAction(
        this ModalView modalView,
        IModal wrappedModalToClose,
        Action? doAfter = null
    ) =>
        doAfter == null
            ? new DefaultModalCloseAction(modalView, wrappedModalToClose)
            : new ExtendedModalCloseAction(modalView, wrappedModalToClose, doAfter);
}
