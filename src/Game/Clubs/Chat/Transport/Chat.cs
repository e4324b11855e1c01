/*
 * Runs the connect sequence as a chain of callbacks: Connect asks for the ignored users,
 * FetchMessages stores them and asks for the history, and Listen opens the channel before it hands
 * the history out. The connection field holds the current run, and each reply first checks that
 * its own run is still that one. Report and Deliver read the same field, so clearing it silences
 * them. The ignore list comes first because it filters both the history and the live messages.
 */
namespace Brindlex.Clubs;

/// <summary>A chat channel: the ignore list and the history by request, then the live messages. It never retries.</summary>
public sealed partial class Chat(IApiConfig config, List<string> userFields)
{
    /// <summary>One run of the connect sequence. The replies that a former one still waits for reach nobody.</summary>
    sealed record Connection(Action<ChatStatus>? StatusChanged, Action<ReceivedMessage>? MessageReceived);

    readonly ChatApiClient apiClient = new(config, userFields);
    Connection? connection;
    AWSIoTCore? channel;

    public List<string> IgnoredUserIds { get; set; } = [];

    /// <param name="previouslySentMessagesReceived">Without it, the history comes one by one as live messages do.</param>
    public void Connect(
        string channelName,
        int maxMessagesToRetrieve,
        Action<ChatStatus>? statusChanged,
        Action<ReceivedMessage>? messageReceived,
        Action<List<string>> ignoredUserIdsReceived,
        Action<List<ReceivedMessage>>? previouslySentMessagesReceived = null
    )
    {
        var started = new Connection(statusChanged, messageReceived);
        connection = started;
        Report(ChatStatus.FetchingIgnoredUsers);
        apiClient.GetIgnoredUsers(FetchMessages, Failure("GetIgnoredUsers"));

        // Compared by reference, since records are equal by value and two runs with the same
        // callbacks would pass for one.
        bool Superseded() => !ReferenceEquals(connection, started);

        void FetchMessages(List<string> ignored)
        {
            if (Superseded())
                return;
            // The caller is handed this same list, so it sees what IgnoreUser and UnignoreUser
            // change in it later.
            IgnoredUserIds = ignored;
            ignoredUserIdsReceived(ignored);
            Report(ChatStatus.FetchingMessages);
            apiClient.GetMessages(channelName, maxMessagesToRetrieve, Listen, Failure("GetMessages"));
        }

        void Listen(MessagesResponse reply)
        {
            if (Superseded())
                return;
            OpenChannel(reply.ConnectionDetails);
            // Sorted from the oldest to the newest by comparing characters, so "09:05" comes
            // before "10:00". This holds only while the stamps share one fixed-width format; a
            // message without a stamp comes first.
            var history = (reply.Messages ?? [])
                .Where(IsHeard)
                .OrderBy(message => message.CreatedAt, StringComparer.Ordinal)
                .ToList();
            if (previouslySentMessagesReceived != null)
                previouslySentMessagesReceived(history);
            else
                history.ForEach(Deliver);
        }

        Action<long, string> Failure(string call) =>
            (code, message) =>
            {
                // A late failure of a former run would otherwise show as an Error of the new one.
                if (Superseded())
                    return;
                // Being offline is no error of the game's.
                Log.Warning($"API call to {call} failed with response code: {code} and error message: {message}");
                Report(ChatStatus.Error);
            };
    }

    public void Disconnect()
    {
        // Ended first, since the channel reports its own end too.
        var ended = connection;
        connection = null;
        if (channel.Exists())
            channel.Disconnect();
        // A second Disconnect finds no connection and reports nothing.
        ended?.StatusChanged?.Invoke(ChatStatus.Disconnected);
    }

    /// <summary>The sender gets the message back over the channel, like everybody else.</summary>
    public void SendMessage(Message message, Action? success = null, Action<long, string>? error = null) =>
        apiClient.PostMessage(message, success, error);

    public void IgnoreUser(string userId, Action? success, Action<long, string>? error = null) =>
        apiClient.IgnoreUser(
            userId,
            () =>
            {
                // Changed only once the server has accepted, so a failed request leaves the filter
                // as it was.
                IgnoredUserIds.Add(userId);
                success?.Invoke();
            },
            error
        );

    public void UnignoreUser(string userId, Action? success, Action<long, string>? error = null) =>
        apiClient.UnignoreUser(
            userId,
            () =>
            {
                IgnoredUserIds.Remove(userId);
                success?.Invoke();
            },
            error
        );

    void OpenChannel(ChannelConnectionDetails? details)
    {
        if (
            details
            is not { AwsCognitoIdentityPoolId: { } pool, AwsIotEndpoint: { } endpoint, AwsIotTopicName: { } topic }
        )
        {
            Report(ChatStatus.Error);
            return;
        }
        // A listener hears Connecting twice, here and again when the provider starts.
        Report(ChatStatus.Connecting);
        channel = AWSIoTCore.Instance;
        channel.Connect(
            pool,
            endpoint,
            Guid.NewGuid().ToString(),
            status =>
            {
                // States without a counterpart become Error, ConnectionLost and Reconnecting among
                // them. The provider may still be trying then, so Connected can follow an Error.
                Report(
                    status switch
                    {
                        AWSIoTMQTTStatus.Connecting => ChatStatus.Connecting,
                        AWSIoTMQTTStatus.Connected => ChatStatus.Connected,
                        AWSIoTMQTTStatus.Disconnected => ChatStatus.Disconnected,
                        _ => ChatStatus.Error,
                    }
                );
                // Runs again after each reconnection. The topic's callback is replaced and not
                // added, so no message is delivered twice.
                if (status == AWSIoTMQTTStatus.Connected)
                    channel.Subscribe(topic, text => Deliver(ChatApiClient.Read<ReceivedMessage>(text)));
            }
        );
    }

    bool IsHeard(ReceivedMessage? message) => message != null && !IgnoredUserIds.Contains(message.UserId ?? "");

    void Deliver(ReceivedMessage? message)
    {
        // Checked at delivery, so a user ignored in mid-session is silent from the next message
        // on.
        if (IsHeard(message))
            connection?.MessageReceived?.Invoke(message!);
    }

    void Report(ChatStatus status) => connection?.StatusChanged?.Invoke(status);
}
