namespace Brindlex.Inbox;

/// <summary>The mailbox's share of the lobby.</summary>
public sealed class MailboxLobby : LobbyFeature
{
    public override void SetUp() => Home.InitializeMailboxButton(new MailDelivery(Modals).Begin);
}
