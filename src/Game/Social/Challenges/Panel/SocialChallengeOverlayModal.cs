/*
 * Explains challenges in a notice box with three pictures and one button. Initialize must come
 * before OnOpen, because OnOpen binds the close action it stores. The button and the overlay share
 * that action, so either closes the modal.
 */
namespace Brindlex.Social;

/// <summary>How challenges work.</summary>
public sealed class SocialChallengeOverlayModal : Modal
{
    readonly ZButton closeButton;
    IModalCloseAction closeAction = null!;
    /// <summary>
    /// OnDismiss passes this by reference to InvokeOnce, so that a dismissal cannot run the
    /// callback a second time.
    /// </summary>
    Action? onDismiss;

    public SocialChallengeOverlayModal() =>
        Content.Add(
            new NoticeBox(HostMood.Happy, "challenge_mode.info.title", "challenge_mode.info.body")
            {
                Pictures =
                [
                    new Picture("heart") { Place = Centre(88, 88, x: -140) },
                    new Picture("glove") { Place = Centre(104, 104) },
                    new Picture("crown") { Place = Centre(88, 88, x: 140) },
                ],
                Children = [closeButton = NoticeBox.MainButton("ok")],
            }
        );

    public void Initialize(IModalCloseAction closeAction, Action? onDismiss)
    {
        this.closeAction = closeAction;
        this.onDismiss = onDismiss;
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        Bind(Overlay, closeAction);
    }

    public override void OnDismiss() => ActionExtensions.InvokeOnce(ref onDismiss);
}
