/*
 * Forwards the command's whole data as an AdminGrantItem mailbox message.
 */
namespace Brindlex.Data;

public sealed class MailboxMessageGrantItemCommandProcessor : CommandProcessor
{
    public override void Process(Command command) =>
        Mail(command, MailboxMessage.MessageTypes.AdminGrantItem, command.Data);
}
