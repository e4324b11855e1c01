/*
 * Wraps a chat connection for the active club and passes its messages and block list on to whoever
 * has set the callbacks. Initialize picks the channel from the club's id and connects; each
 * delivery then goes through ChatMessageReceived, which stores it and calls the listener. Sending
 * does not touch the stored list, since a message enters it when the channel delivers it.
 */
namespace Brindlex.Clubs;

/// <summary>Connects the chat to the channel of the player's club, and keeps what was said there.</summary>
public sealed class ChatManager : IDisposable
{
    /// <summary>
    /// The history asked for on connecting; ChatView derives from it how many messages it
    /// remembers.
    /// </summary>
    public const int MAX_MESSAGES = 25;
    const int MostMessagesKept = 100;

    sealed class ChatConfig : PlayerApiConfig
    {
        public override string GetBaseUrl() => HTTP.URLFor("/platform/chat");
    }

    readonly Chat chat = new(new ChatConfig(), userFields: []);
    Action<ChatMsg>? messageReceivedCallback;
    Action<List<string>>? updateBlockListCallback;
    string channel = "";

    public static ChatManager Instance => Lifetime.Player.Of<ChatManager>();

    /// <summary>The newest messages of the channel, each once.</summary>
    public List<ChatMsg> ChatMessages { get; } = [];
    public List<string> IgnoredUserIds => chat.IgnoredUserIds;

    public static string ChatRoomChannel(ClubDetails club) => $"club{club.Id}";

    /// <summary>Connects anew, which also delivers the recent history again.</summary>
    public void Initialize()
    {
        chat.Disconnect();
        if (ClubManager.ActiveClubDetails is not { } club)
            return;
        // Reconnecting to the same club keeps the messages, and the history delivered again is
        // sifted for duplicates. Another club's channel starts from an empty list.
        if (channel != ChatRoomChannel(club))
            ChatMessages.Clear();
        channel = ChatRoomChannel(club);
        // The block list callback is looked up when a list arrives, so callbacks may be set or
        // replaced after connecting.
        chat.Connect(
            channel,
            MAX_MESSAGES,
            statusChanged: null,
            ChatMessageReceived,
            ids => updateBlockListCallback?.Invoke(ids)
        );
    }

    public void Disconnect()
    {
        chat.Disconnect();
        ChatMessages.Clear();
    }

    public void Dispose() => Disconnect();

    public void SetCallbacks(Action<ChatMsg>? messageReceived, Action<List<string>>? updateBlockList)
    {
        messageReceivedCallback = messageReceived;
        updateBlockListCallback = updateBlockList;
    }

    public void UnsetCallbacks() => SetCallbacks(null, null);

    public void SendMessage(ChatMsg chatMsg, Action? failed = null) =>
        chat.SendMessage(
            new Chat.Message(channel, chatMsg.Type.ToString(), chatMsg.Message, Json.Write(chatMsg.UserData)),
            error: (_, _) => failed?.Invoke()
        );

    public void BlockUser(int userId) => chat.IgnoreUser($"{userId}", AnnounceBlockList);

    public void UnblockUser(int userId) => chat.UnignoreUser($"{userId}", AnnounceBlockList);

    void AnnounceBlockList() => updateBlockListCallback?.Invoke(IgnoredUserIds);

    void ChatMessageReceived(Chat.ReceivedMessage received)
    {
        var message = new ChatMsg(
            received.CreatedAt,
            received.Type.ParseEnum<ChatMessageType>(),
            received.Data,
            received.UserId,
            received.Text,
            received.UserId == $"{Vesker.User.Id}"
        );
        // A repeat is not stored again, yet the callback below still hears of it, so a listener
        // has to drop repeats itself, as ChatView.AddChatCell does.
        if (!ChatMessages.Exists(message.IsDuplicateOf))
            ChatMessages.Add(message);
        // At most one message was added, so removing the oldest one is enough to hold the limit.
        if (ChatMessages.Count > MostMessagesKept)
            ChatMessages.RemoveAt(0);
        messageReceivedCallback?.Invoke(message);
    }
}
