namespace Brindlex.Inbox;

/// <summary>The last pop-ups that the player closed, in case the service has not heard of it.</summary>
public static class InboxReadMessageTrackerService
{
    const string USER_DATA_BASE_KEY = "inbox_read_message";
    const int MAX_MESSAGES_TO_STORE = 25;

    sealed class State
    {
        public UserDataRollingStringCollection Closed { get; } = new(USER_DATA_BASE_KEY, MAX_MESSAGES_TO_STORE);
    }

    static UserDataRollingStringCollection Closed => Lifetime.Player.Of<State>().Closed;

    /// <summary>Loads the stored ids. Every use does so again: the user data may have been replaced by the server's.</summary>
    public static void Initialize() => Closed.InitializeCollectionAndLoad();

    public static bool MessageHasBeenRead(string messageId)
    {
        Initialize();
        return Closed.Contains(messageId);
    }

    public static void MarkMessageRead(string? messageId)
    {
        Initialize();
        Closed.AddItem(messageId);
    }

    public static void DebugPrintState() => Closed.DebugPrintState();
}
