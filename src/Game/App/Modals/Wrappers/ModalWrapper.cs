namespace Brindlex.App;

/// <summary>Adds something to a modal's opening and closing. Wrappers nest; the outermost goes on the stack.</summary>
public abstract class ModalWrapper(IModal modal) : IModal
{
    public ModalDismissability Dismissability => modal.Dismissability;
    public bool HideWhenOtherModalShowsOnTop => modal.HideWhenOtherModalShowsOnTop;

    public string OpeningSound => modal.OpeningSound;

    public virtual void OnOpen() => modal.OnOpen();

    public virtual void OnClose() => modal.OnClose();

    public void OnDismiss() => modal.OnDismiss();
}
