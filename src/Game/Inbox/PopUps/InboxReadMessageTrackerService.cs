namespace Brindlex.Inbox;

/// <summary>The last pop-ups that the player closed, in case the service has not heard of it.</summary>
public static class InboxReadMessageTrackerService
{
    const string USER_DATA_BASE_KEY = "inbox_read_message";
    const int MAX_MESSAGES_TO_STORE = 25;

    // Read anew each time: the user data may have been replaced by the server's.
    static UserDataRollingStringCollection Closed => new(USER_DATA_BASE_KEY, MAX_MESSAGES_TO_STORE);

    public static bool MessageHasBeenRead(string messageId) => Closed.Contains(messageId);

    public static void MarkMessageRead(string? messageId) => Closed.AddItem(messageId);
}
