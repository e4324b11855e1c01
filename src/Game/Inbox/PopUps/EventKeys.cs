/*
 * Gives each event from an inbox pop-up its key, through which the view triggers and the
 * controller listens. The key's type argument ties both sides to the same data.
 */
using static Brindlex.Inbox.InboxPopupMessageController;

namespace Brindlex.Inbox;

/// <summary>All that travels on the <see cref="EventManager"/>.</summary>
public static class EventKeys
{
    public static readonly EventKey<DismissInvokeData> InboxPopupMessageDismissed = new(
        nameof(InboxPopupMessageDismissed)
    );
    public static readonly EventKey<ActionInvokeData> InboxPopupMessageActionInvoked = new(
        nameof(InboxPopupMessageActionInvoked)
    );
    public static readonly EventKey<WebLinkInvokeData> InboxPopupMessageWebLinkInvoked = new(
        nameof(InboxPopupMessageWebLinkInvoked)
    );
}
