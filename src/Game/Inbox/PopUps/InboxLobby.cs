/*
 * Sets up the pop-up controller on entry, then offers its messages when the entry pop-ups are
 * queued. MayShowAnother limits them across both offers.
 */
namespace Brindlex.Inbox;

/// <summary>The server's pop-ups come first; the lobby's own wait until they are closed.</summary>
public sealed class InboxLobby : LobbyFeature
{
    InboxPopupMessageController controller = null!;
    int shown;

    public override void Enter()
    {
        controller = Lobby.Add(new InboxPopupMessageController(Modals, MayShowAnother));
        controller.Initialize();
    }

    public override void QueueEntryPopUps()
    {
        if (Vesker.HasServerTime)
            Allowance.InTurn(null, ShowMessages);
    }

    void ShowMessages()
    {
        controller.ShowLobbyEnterMessages();
        controller.ShowEventMessages();
    }

    bool MayShowAnother()
    {
        // The limit is tested first, so a pop-up beyond it takes nothing from the allowance.
        if (shown >= SettingStore.GetInt("lobby.posters_per_entry") || !Allowance.TryTake())
            return false;
        shown++;
        return true;
    }
}
