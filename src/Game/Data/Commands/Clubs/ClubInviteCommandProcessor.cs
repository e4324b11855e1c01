/*
 * Posts a club's invitation to the mailbox, passing the payload's fields on under fixed
 * translation keys; nothing is looked up or rejected here, and DataAs throws if the payload reads
 * as null.
 */
namespace Brindlex.Data;

public sealed class ClubInviteCommandProcessor : CommandProcessor
{
    public override void Process(Command command)
    {
        var invite = command.DataAs<ClubInvite>();
        Mail(
            command,
            MailboxMessage.MessageTypes.ClubInvitation,
            new
            {
                club_name = invite.ClubName,
                club_icon = invite.ClubIcon,
                referer_facebook_id = invite.RefererFacebookId,
                title_translation_key = "mailbox.club_invite_title",
                body_translation_key = "mailbox.club_invite_body",
                club_id = invite.ClubId,
            }
        );
    }
}
