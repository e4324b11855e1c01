using Brindlex.Protocol.Inbox;
using Task = System.Threading.Tasks.Task;

namespace Brindlex.Inbox;

/// <summary>The game's one inbox, which it uses for pop-ups only. What fails is asked again at the next occasion.</summary>
public static class BrindlexInboxService
{
    sealed class State
    {
        public PlayerInbox? Inbox { get; set; }
    }

    public static bool IsInitialized => Held.Inbox != null;

    static State Held => Lifetime.Player.Of<State>();

    public static void Initialize()
    {
        Held.Inbox = new PlayerInbox(new InboxApiConfig(BuildSettings.GetActiveEnvironment()!));
        // Its first use takes longer than a frame, and would be the lobby's.
        Task.Run(() => PopupMessage.Descriptor);
    }

    /// <summary>Does nothing before the game is loaded.</summary>
    public static void RetrieveInboxMessages() =>
        Held.Inbox?.GetMessages(unreadOnly: true, ActionExtensions.Empty, (_, _) => { });

    public static void MarkMessageRead(string messageId) =>
        Held.Inbox?.MarkAsRead(messageId, RetrieveInboxMessages, NoteFailure);

    static void NoteFailure(long code, string text) => InboxLog.Warning($"A read mark failed with {code}.");
}
