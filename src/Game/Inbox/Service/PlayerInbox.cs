/*
 * Keeps the messages of the last successful fetch and passes the player's requests to one
 * InboxApiClient, which ClaimTools shares. GetMessages gives the client two local functions: Keep
 * replaces the list, corrects the read flags and hands on the system messages, while Fail only
 * logs and reports. Marking as read and sending go straight to the client and do not touch the
 * list held here.
 */
using Brindlex.Protocol.Inbox;

namespace Brindlex.Inbox;

/// <summary>The player's side of the inbox service: the messages of the last fetch, and the ways to answer them.</summary>
public sealed class PlayerInbox
{
    readonly List<UserMessageResponse> messages = [];
    readonly InboxApiClient apiClient;

    public PlayerInbox(IApiConfig config)
    {
        apiClient = new InboxApiClient(config);
        ClaimTools = new ClaimTools(apiClient);
    }

    public ClaimTools ClaimTools { get; }

    /// <summary>Is evaluated as it is walked.</summary>
    public IEnumerable<UserMessageResponse> Messages(bool read) => messages.Where(message => message.Read == read);

    /// <summary>A fetch that fails leaves the messages and the pop-ups as they were.</summary>
    public void GetMessages(bool unreadOnly, Action successCallback, Action<long, string> failureCallback)
    {
        // Taken before the request, because the answer may come after this player's lifetime has
        // ended, and Lifetime.Player could then be another.
        var player = Lifetime.Player;
        apiClient.GetMessages(unreadOnly, Keep, Fail);

        void Fail(long code, string text)
        {
            InboxLog.Error($"receive messages error {code} {text}");
            failureCallback(code, text);
        }

        void Keep(IList<UserMessageResponse> fetched, IList<UserSystemMessageResponse> systemMessages)
        {
            messages.Clear();
            // If an id comes twice, the first message with it is kept.
            foreach (var message in fetched.DistinctBy(message => message.Id))
            {
                // An id still waiting in PersistTools counts as read even if the fetched message
                // says unread. The |= can only turn the flag on.
                message.Read |= PersistTools.UnfinalizedReadMessageIds.Contains(message.Id);
                messages.Add(message);
            }
            // For an ended player only the system messages are skipped; the list is replaced and
            // the caller is called back all the same.
            if (!player.Ended)
                SystemMessages.GetUnreadSuccess(systemMessages);
            successCallback();
        }
    }

    public void MarkAsRead(string msgId, Action successCallback, Action<long, string> failureCallback) =>
        MarkAsRead(new MarkReadRequest { MessageIds = { msgId } }, successCallback, failureCallback);

    public void MarkAsRead(MarkReadRequest request, Action successCallback, Action<long, string> failureCallback) =>
        apiClient.MarkAsRead(request, successCallback, failureCallback);

    public void SendMessage(SendMessageRequest request, Action successCallback, Action<long, string> failureCallback) =>
        apiClient.SendMessage(request, successCallback, failureCallback);
}
