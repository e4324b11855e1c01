/*
 * Lays out the full-screen mailbox and creates the header, the list and the bubble that opening
 * and refreshing rely on. The list leaves the top 250 free for the pigeonhole picture, which comes
 * after it among the children, as do the host and the header, so their order matters as much as
 * their places.
 */
namespace Brindlex.Inbox;

public sealed partial class MailboxModal
{
    public MailboxModal()
    {
        Cover = ModalCover.FullScreen;
        Content.Children =
        [
            new Backdrop { Touchable = true, BeamStrength = .5f },
            messageList = new ScrollList(spacing: 10) { Place = Fill(0, 250, 0, 0) },
            new Picture("mail/pigeonholes") { Place = Across(0, 250) },
            new Node
            {
                Place = At(420, 26, 200, 212),
                Clips = true,
                Children = [new HostFigure(HostMood.Happy) { Place = HostFigure.Standing(0, 0, 200) }],
            },
            new Node
            {
                Components = [new GivesWayToTopBar()],
                Children =
                [
                    header = new ScreenHeader(TranslationStore.GetTranslation("home.mail")),
                    notificationBubble = new NotificationBubble { Place = At(368, 14, 36, 36), Align = TextAlign.Left },
                ],
            },
        ];
        messageList.Rows.Padding = new(0, 16, 0, 16);
    }
}
