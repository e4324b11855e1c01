/*
 * Covers the window with one large button, so that a tap anywhere, or Enter, runs the close
 * action. Derived classes supply the content and choose whether the sheet dims what lies below.
 * Initialize must come before OnOpen, and an override of OnOpen has to call the base or the tap
 * does nothing.
 */
namespace Brindlex.App;

/// <summary>A sheet over the whole window that a tap anywhere dismisses. It shows its children, if it is given any.</summary>
public abstract class InfoOverlayModal : Node, IModal
{
    readonly Pressable closeButton;
    IModalCloseAction closeAction = null!;
    Action? onDismiss;

    protected InfoOverlayModal(bool dims = false) =>
        closeButton = Add(
            new Pressable
            {
                Name = "Anywhere",
                Skin = dims ? Kit.Dim : null,
                Bleed = true,
                Components = [new Shortcut(Key.Enter)],
            }
        );

    public ModalDismissability Dismissability => ModalDismissability.Dismissable;
    public virtual bool HideWhenOtherModalShowsOnTop => false;
    /// <summary>
    /// Only a dimming sheet has a skin, so an undimmed one opens without a sound.
    /// </summary>
    public string OpeningSound => closeButton.Skin == null ? "" : "showInfoBubble";
    public string? UIEventName { get; init; }
    public ModalCover Cover { get; init; }

    public void Initialize(IModalCloseAction closeAction, Action? onDismiss)
    {
        this.closeAction = closeAction;
        this.onDismiss = onDismiss;
    }

    public virtual void OnOpen() =>
        closeButton.SetAction(() =>
        {
            Audio.Play("buttonBack");
            closeAction.Invoke();
        });

    public void OnClose() { }

    public void OnDismiss() => ActionExtensions.InvokeOnce(ref onDismiss);
}
