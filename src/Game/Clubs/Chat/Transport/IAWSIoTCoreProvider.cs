namespace Brindlex.Clubs;

/// <summary>The line behind <see cref="AWSIoTCore"/>, to which it reports statuses and messages on the main thread.</summary>
public interface IAWSIoTCoreProvider
{
    void Connect(string cognitoIdentityPoolId, string iotEndpoint, string clientId);
    void Subscribe(string topicName);
    void Unsubscribe(string topicName);
    void Disconnect();
}
