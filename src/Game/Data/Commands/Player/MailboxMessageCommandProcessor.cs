/*
 * Mails a command's whole data to the player as an Admin message, provided that its
 * body_translation_key holds some text.
 */
namespace Brindlex.Data;

public sealed class MailboxMessageCommandProcessor : CommandProcessor
{
    protected override string ReportName => GetType().Name;

    public override void Process(Command command)
    {
        if (string.IsNullOrEmpty(Text(command.Data, "body_translation_key")))
            Reject(command, "body_translation_key was null or empty");
        else
            Mail(command, MailboxMessage.MessageTypes.Admin, command.Data);
    }
}
