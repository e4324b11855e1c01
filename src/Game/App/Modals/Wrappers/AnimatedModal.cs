namespace Brindlex.App;

/// <summary>Shows and hides a modal by its animator. The modal hears that it is closed only when it is out of sight.</summary>
public sealed class AnimatedModal(Node modalObj, IAnimatableModal modal) : ModalWrapper(modal)
{
    readonly IModalContentAnimator animator = modal.Animator;
    readonly Action beginClosing = modal.ImmediatelyOnClose;
    bool open;

    public override void OnOpen()
    {
        open = true;
        (modalObj as Modal)?.Leaving = false;
        // Content that becomes active enters by itself.
        if (modalObj.ActiveInScene)
            animator.Show();
        else
            modalObj.Active = true;
        modalObj.ToFront();
        base.OnOpen();
    }

    public override void OnClose()
    {
        open = false;
        (modalObj as Modal)?.Leaving = true;
        beginClosing();
        animator.Hide(() =>
        {
            if (open)
                return;
            modalObj.Active = false;
            base.OnClose();
        });
    }
}
