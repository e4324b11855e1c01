/*
 * Connects the message queue with the lobby. Initialize registers the view, the parent and the
 * listeners, and must come before the Show methods, since the queue shows nothing without a
 * parent. Each Show method offers the messages of a trigger, and a closed pop-up comes back as an
 * event that RecordDismissal handles.
 */
using Brindlex.Protocol.Inbox;

namespace Brindlex.Inbox;

/// <summary>Offers the server's pop-ups in the lobby, and records which ones the player has closed.</summary>
/// <param name="mayShow">Is asked once for each unread pop-up. One that it refuses stays unread.</param>
public sealed class InboxPopupMessageController(ModalHost popupMessageContainer, Func<bool> mayShow)
    : EventListeningBehaviour
{
    public readonly record struct ActionInvokeData(string Action, string MsgId);

    public readonly record struct WebLinkInvokeData(string Link, string MsgId);

    public readonly record struct DismissInvokeData(string MsgId, bool LogButtonClick);

    const string TRIGGER_LOBBY = "LOBBY";
    /// <summary>
    /// The doubled braces are literal ones: a reference of "spring" gives
    /// "EVENT_IS_ACTIVE{spring}".
    /// </summary>
    const string TRIGGER_EVENT_IS_ACTIVE = "EVENT_IS_ACTIVE{{{0}}}";

    public void Initialize()
    {
        SystemMessages.SetTemplate(PopupMessage.Descriptor, () => new InboxPopupMessageView());
        SystemMessages.SetCustomParentRetriever(() => popupMessageContainer);
        // The game attaches nothing to a button's action.
        Listen(EventKeys.InboxPopupMessageActionInvoked, _ => { });
        Listen(EventKeys.InboxPopupMessageWebLinkInvoked, invoked => MessageLinks.Open(invoked.Link));
        Listen(EventKeys.InboxPopupMessageDismissed, RecordDismissal);
    }

    public void ShowLobbyEnterMessages() => Offer(TRIGGER_LOBBY);

    public void ShowEventMessages()
    {
        foreach (var running in EventStore.GetAllActive())
            Offer(string.Format(TRIGGER_EVENT_IS_ACTIVE, running.Reference));
    }

    /// <summary>
    /// The read check stands before mayShow, so a message already closed uses up none of what
    /// mayShow counts.
    /// </summary>
    void Offer(string trigger) =>
        SystemMessages.ShowQueue(
            null,
            id => CheckMessageHasBeenReadByClientAndRetryMarkingOnBackendIfSo(id) || !mayShow(),
            trigger
        );

    static bool CheckMessageHasBeenReadByClientAndRetryMarkingOnBackendIfSo(string messageId)
    {
        // A message without an id counts as read, and so is left out.
        if (messageId == "")
            return true;
        if (!InboxReadMessageTrackerService.MessageHasBeenRead(messageId))
            return false;
        BrindlexInboxService.MarkMessageRead(messageId);
        return true;
    }

    static void RecordDismissal(DismissInvokeData dismissal)
    {
        // The local record is what lets a later offer recognise the message and send the mark
        // again if this call fails.
        InboxReadMessageTrackerService.MarkMessageRead(dismissal.MsgId);
        BrindlexInboxService.MarkMessageRead(dismissal.MsgId);
        if (dismissal.LogButtonClick)
            BrindlexLogger.InboxPopupDismiss(dismissal.MsgId);
    }
}
