namespace Brindlex.Inbox;

/// <summary>The server's pop-ups come first; the lobby's own wait until they are closed.</summary>
public sealed class InboxLobby : LobbyFeature
{
    public override void Enter()
    {
        var controller = Lobby.Add(new InboxPopupMessageController(Modals));
        controller.Initialize();
        if (!Vesker.HasServerTime)
            return;
        controller.ShowLobbyEnterMessages();
        controller.ShowEventMessages();
    }
}
