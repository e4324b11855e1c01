namespace Brindlex.Data;

/// <summary>
/// All of the player's mail, unread and read, oldest first. Two messages of the same instant and content count as one,
/// which is what keeps a reward that was sent twice from paying twice.
/// </summary>
public static class MailboxMessageStore
{
    sealed record MailboxMessageStoreCallback(
        MailboxMessage.MessageTypes CallbackType,
        string Identifier,
        Action<MailboxMessage> Callback
    );

    sealed class State
    {
        public List<MailboxMessageStoreCallback> Callbacks { get; } = [];
        public OrderedSet<MailboxMessage> MailboxMessages { get; } = new(Compare);
        public OrderedSet<MailboxMessage> ReadMessages { get; } = new(Compare);
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    static readonly BroadcastAndForget onUpdate = new();

    /// <summary>The unread messages.</summary>
    public static IReadOnlyList<MailboxMessage> All => Held.MailboxMessages;

    public static int Count => Held.MailboxMessages.Count;
    public static int CountUnseen => Held.MailboxMessages.Count(message => !message.Seen);

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        Database.Load();
        ClearSets();
        var rows = Database.All<MailboxMessage>().Filter(IsListable);

        // Saving moves a row to the table's end, so an opened message may lie behind its unread twin.
        foreach (var message in rows.Filter(message => message.Read))
            Held.ReadMessages.Add(message);
        foreach (var message in rows.Filter(message => !message.Read))
        {
            if (Held.ReadMessages.Contains(message))
                message.MarkAsReadAndSeen();
            else
                Held.MailboxMessages.Add(message);
        }
        onUpdate.Broadcast();
        Held.Loaded = true;
    }

    public static void Unload()
    {
        Cleanup();
        if (!Held.Loaded)
            return;
        Held.Loaded = false;
        ClearSets();
    }

    /// <summary>Forgets the callbacks of the scene that is being left.</summary>
    public static void Cleanup() => Held.Callbacks.Clear();

    public static void Replace(IEnumerable<MailboxMessage>? messages)
    {
        var all = messages.AsNotNull().ToList();
        PlayerTable.Replace(all);
        ClearSets();
        foreach (var message in all.Filter(IsListable))
            (message.Read ? Held.ReadMessages : Held.MailboxMessages).Add(message);
        onUpdate.Broadcast();
    }

    /// <param name="data">Anything whose JSON form is an object.</param>
    public static MailboxMessage Create(MailboxMessage.MessageTypes type, object data, DateTime receivedDate)
    {
        var message = new MailboxMessage(type, data, receivedDate);
        Held.MailboxMessages.Add(message);
        Write(message);
        foreach (var each in Held.Callbacks.Filter(each => each.CallbackType == type))
            each.Callback(message);
        return message;
    }

    public static void Write(MailboxMessage message)
    {
        message.SetGuid();
        if (message.Read)
        {
            Held.MailboxMessages.Remove(message);
            Held.ReadMessages.Add(message);
        }
        PlayerTable.Write(message);
        onUpdate.Broadcast();
    }

    /// <summary>Every saved message signals. Returns the action that ends the listening.</summary>
    public static Action AddPermanentOnUpdateListener(Action listener) => onUpdate.AddPermanentListener(listener);

    /// <summary>Hears of messages created on this device until the next scene change, never of downloaded ones.</summary>
    public static void RegisterCallback(
        MailboxMessage.MessageTypes callbackType,
        string identifier,
        Action<MailboxMessage> action
    ) => Held.Callbacks.Add(new MailboxMessageStoreCallback(callbackType, identifier, action));

    public static bool UnregisterCallback(MailboxMessage.MessageTypes callbackType, string identifier) =>
        Held.Callbacks.RemoveAll(each => each.CallbackType == callbackType && each.Identifier == identifier) > 0;

    public static List<MailboxMessage> AllMessagesOfType(MailboxMessage.MessageTypes type) =>
        Held.MailboxMessages.Filter(message => message.MessageType == type);

    public static List<MailboxMessage> AllReadMessagesOfType(MailboxMessage.MessageTypes type) =>
        Held.ReadMessages.Filter(message => message.MessageType == type);

    public static void SetAllSeen()
    {
        using var transaction = new Transaction();
        foreach (var message in Held.MailboxMessages.GetListCopy())
        {
            message.Seen = true;
            Write(message);
        }
        transaction.Commit();
    }

    public static void SetAllReadAndSeen()
    {
        using var transaction = new Transaction();
        foreach (var message in Held.MailboxMessages.GetListCopy())
            message.MarkAsReadAndSeen();
        transaction.Commit();
    }

    public static void ClearExpiredMessages()
    {
        foreach (var message in NewestFirst(Held.MailboxMessages.GetListCopy()))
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

    static void ClearSets()
    {
        Held.MailboxMessages.Clear();
        Held.ReadMessages.Clear();
    }
}
