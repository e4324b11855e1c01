namespace Brindlex.Inbox;

/// <summary>The server's pop-ups come first, one at each entry; the lobby's own wait until it is closed.</summary>
public sealed class InboxLobby : LobbyFeature
{
    InboxPopupMessageController controller = null!;
    bool shownOne;

    public override void Enter()
    {
        controller = Lobby.Add(new InboxPopupMessageController(Modals, MayShowAnother));
        controller.Initialize();
    }

    public override void QueueEntryPopUps()
    {
        if (!Vesker.HasServerTime)
            return;
        controller.ShowLobbyEnterMessages();
        controller.ShowEventMessages();
    }

    bool MayShowAnother()
    {
        if (shownOne || !Allowance.TryTake())
            return false;
        shownOne = true;
        return true;
    }
}
