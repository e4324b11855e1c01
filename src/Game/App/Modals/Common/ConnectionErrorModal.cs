/*
 * Reports a lost connection with fixed advice, a way to support and an OK button. Initialize
 * stores the title's data and both close actions, and OnOpen, which has to follow it, fills in the
 * title and binds the buttons.
 */
namespace Brindlex.App;

public sealed class ConnectionErrorModal : Modal
{
    readonly NoticeBox box;
    readonly ZButton supportButton,
        closeButton;
    ModalData data = new();
    IModalCloseAction supportAction = null!,
        closeAction = null!;

    /// <summary>
    /// The advice is set here by its key and stays the same for all openings. Enter belongs to OK,
    /// as support carries it only as a fallback.
    /// </summary>
    public ConnectionErrorModal() =>
        Content.Children = [
            box = new NoticeBox(HostMood.Surprised, textKey: "connection_error_modal.advice")
            {
                Children =
                [
                    supportButton = NoticeBox.SideButton("connection_error_modal.support", NoticeBox.ButtonAt(40, 200)),
                    closeButton = NoticeBox.MainButton("ok", NoticeBox.ButtonAt(256, 264)),
                ],
            },
        ];

    public override string OpeningSound => FailureSound;

    public override bool HideWhenOtherModalShowsOnTop => true;

    /// <param name="data">Only its title is shown.</param>
    public void Initialize(ModalData data, IModalCloseAction supportAction, IModalCloseAction closeAction)
    {
        this.data = data;
        this.supportAction = supportAction;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        box.Title.Text = data.Title.Translate();
        Bind(supportButton, supportAction);
        Bind(closeButton, closeAction);
    }
}
