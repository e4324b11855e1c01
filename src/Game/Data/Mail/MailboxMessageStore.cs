namespace Brindlex.Data;

/// <summary>
/// All of the player's mail, unread and read, oldest first. Two messages of the same instant and content count as one,
/// which is what keeps a reward that was sent twice from paying twice.
/// </summary>
public sealed class MailboxMessageStore : PlayerStore<MailboxMessageStore, MailboxMessage>
{
    sealed record MailboxMessageStoreCallback(
        MailboxMessage.MessageTypes CallbackType,
        string Identifier,
        Action<MailboxMessage> Callback
    );

    static readonly BroadcastAndForget onUpdate = new();

    readonly List<MailboxMessageStoreCallback> callbacks = [];
    readonly OrderedSet<MailboxMessage> mailboxMessages = new(Compare);
    readonly OrderedSet<MailboxMessage> readMessages = new(Compare);

    /// <summary>The unread messages.</summary>
    public static IReadOnlyList<MailboxMessage> All => Held.mailboxMessages;

    public static int Count => Held.mailboxMessages.Count;
    public static int CountUnseen => Held.mailboxMessages.Count(message => !message.Seen);

    /// <summary>Forgets the callbacks of the scene that is being left.</summary>
    public static void Cleanup() => Held.callbacks.Clear();

    /// <param name="data">Anything whose JSON form is an object.</param>
    public static MailboxMessage Create(MailboxMessage.MessageTypes type, object data, DateTime receivedDate)
    {
        var message = new MailboxMessage(type, data, receivedDate);
        Held.mailboxMessages.Add(message);
        Write(message);
        foreach (var each in Held.callbacks.Filter(each => each.CallbackType == type))
            each.Callback(message);
        return message;
    }

    /// <summary>Every saved message signals. Returns the action that ends the listening.</summary>
    public static Action AddPermanentOnUpdateListener(Action listener) => onUpdate.AddPermanentListener(listener);

    /// <summary>Hears of messages created on this device until the next scene change, never of downloaded ones.</summary>
    public static void RegisterCallback(
        MailboxMessage.MessageTypes callbackType,
        string identifier,
        Action<MailboxMessage> action
    ) => Held.callbacks.Add(new MailboxMessageStoreCallback(callbackType, identifier, action));

    public static bool UnregisterCallback(MailboxMessage.MessageTypes callbackType, string identifier) =>
        Held.callbacks.RemoveAll(each => each.CallbackType == callbackType && each.Identifier == identifier) > 0;

    public static List<MailboxMessage> AllMessagesOfType(MailboxMessage.MessageTypes type) =>
        Held.mailboxMessages.Filter(message => message.MessageType == type);

    public static List<MailboxMessage> AllReadMessagesOfType(MailboxMessage.MessageTypes type) =>
        Held.readMessages.Filter(message => message.MessageType == type);

    public static void SetAllSeen()
    {
        using var transaction = new Transaction();
        foreach (var message in Held.mailboxMessages.GetListCopy())
        {
            message.Seen = true;
            Write(message);
        }
        transaction.Commit();
    }

    public static void SetAllReadAndSeen()
    {
        using var transaction = new Transaction();
        foreach (var message in Held.mailboxMessages.GetListCopy())
            message.MarkAsReadAndSeen();
        transaction.Commit();
    }

    public static void ClearExpiredMessages()
    {
        foreach (var message in NewestFirst(Held.mailboxMessages.GetListCopy()))
            message.CheckExpiry();
    }

    public static void ClearMessagesOfType(MailboxMessage.MessageTypes type)
    {
        foreach (var message in NewestFirst(AllMessagesOfType(type)))
            message.MarkAsReadAndSeen();
    }

    /// <summary>Retires the invitations to challenge a friend that can no longer be followed.</summary>
    public static void ClearInvalidMessages()
    {
        foreach (var message in NewestFirst(AllMessagesOfType(MailboxMessage.MessageTypes.FriendChallenge)))
        {
            var friend = message.Data.SafeGetString("recipient_facebook_id", null);
            if (ChallengeStore.Unauthorized() || ChallengeStore.ActiveChallengeExistsWithOpponent(friend ?? ""))
                message.MarkAsReadAndSeen();
        }
    }

    protected override void Fill(List<MailboxMessage> records)
    {
        ClearSets();
        var rows = records.Filter(IsListable);
        rows.Filter(message => message.Read).ForEach(readMessages.Add);

        // Saving moves a row to the table's end, so an opened message may lie behind its unread twin.
        foreach (var message in rows.Filter(message => !message.Read))
        {
            if (readMessages.Contains(message))
                message.MarkAsReadAndSeen();
            else
                mailboxMessages.Add(message);
        }
        onUpdate.Broadcast();
    }

    protected override void OnUnload()
    {
        Cleanup();
        if (Loaded)
            ClearSets();
    }

    protected override void OnWrite(MailboxMessage message)
    {
        if (message.Read)
        {
            mailboxMessages.Remove(message);
            readMessages.Add(message);
        }
        onUpdate.Broadcast();
    }

    protected override void OnReplace(List<MailboxMessage> records) => Fill(records);

    static int Compare(MailboxMessage x, MailboxMessage y) =>
        x == y ? 0
        : x.ReceivedDate == y.ReceivedDate ? string.CompareOrdinal(x.DataString, y.DataString)
        : x.ReceivedDate.CompareTo(y.ReceivedDate);

    /// <summary>A message that cannot be read stays in the table, where a later version may understand it.</summary>
    static bool IsListable(MailboxMessage message)
    {
        if (!message.IsReadable)
            Log.Exception(
                "UnreadableMailboxMessage",
                $"Message {message.Guid} ({message.MessageTypeString}) was left out"
            );
        return message.IsReadable;
    }

    static List<MailboxMessage> NewestFirst(List<MailboxMessage> messages)
    {
        messages.Reverse();
        return messages;
    }

    void ClearSets()
    {
        mailboxMessages.Clear();
        readMessages.Clear();
    }
}
