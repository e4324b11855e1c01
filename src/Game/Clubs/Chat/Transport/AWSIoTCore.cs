/*
 * Keeps one publish/subscribe line for the chat and routes each incoming message to the callback
 * registered for its topic. The provider reports back through StatusChanged and MessageReceived,
 * and Status follows those reports. Subscribe and Unsubscribe refuse unless Status is Connected,
 * so a caller subscribes once that status has been reported.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Clubs;

/// <summary>The publish/subscribe channel of the chat. It ends with the scene in which it was first used.</summary>
public sealed class AWSIoTCore : Node
{
    sealed record IoTMessage(
        [property: JsonPropertyName("topic")] string? Topic,
        [property: JsonPropertyName("message")] string? Message
    );

    readonly IAWSIoTCoreProvider provider;
    readonly Dictionary<string, Action<string>> messageReceivedCallbacks = [];
    Action<AWSIoTMQTTStatus>? statusChangedCallback;

    AWSIoTCore() => provider = new EventStreamProvider(StatusChanged, MessageReceived);

    public static AWSIoTCore Instance => World.Find<AWSIoTCore>() ?? World.Add(new AWSIoTCore());

    public AWSIoTMQTTStatus Status { get; private set; }

    public void Connect(
        string cognitoIdentityPoolId,
        string iotEndpoint,
        string clientId,
        Action<AWSIoTMQTTStatus> statusChanged
    )
    {
        // Stored before the provider starts, because it reports Connecting during the call below
        // and StatusChanged drops reports while there is no callback.
        statusChangedCallback = statusChanged;
        provider.Connect(cognitoIdentityPoolId, iotEndpoint.Replace("https://", ""), clientId);
    }

    /// <summary>False unless the channel is connected.</summary>
    public bool Subscribe(string topicName, Action<string> messageReceivedAction)
    {
        if (Status != AWSIoTMQTTStatus.Connected)
            return false;
        // A second subscription to a topic replaces the callback of the first.
        messageReceivedCallbacks[topicName] = messageReceivedAction;
        provider.Subscribe(topicName);
        return true;
    }

    public bool Unsubscribe(string topicName)
    {
        if (Status != AWSIoTMQTTStatus.Connected)
            return false;
        provider.Unsubscribe(topicName);
        messageReceivedCallbacks.Remove(topicName);
        return true;
    }

    public void Disconnect()
    {
        provider.Disconnect();
        messageReceivedCallbacks.Clear();
    }

    public void StatusChanged(string statusString)
    {
        if (statusChangedCallback == null || !Enum.TryParse<AWSIoTMQTTStatus>(statusString, out var status))
            return;
        // Set before the callback runs, since Chat subscribes from inside it and Subscribe checks
        // Status.
        Status = status;
        statusChangedCallback(status);
    }

    public void MessageReceived(string messageJson)
    {
        if (ChatApiClient.Read<IoTMessage>(messageJson) is { Topic: { } topic, Message: { } message })
            messageReceivedCallbacks.GetValueOrDefault(topic)?.Invoke(message);
    }

    protected override void Destroyed()
    {
        // Cleared first, so that the Disconnected caused by the next line reaches nobody during
        // the teardown.
        statusChangedCallback = null;
        Disconnect();
    }
}
