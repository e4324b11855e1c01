/*
 * Lists the line's states, reported by name and parsed back in AWSIoTCore.
 */
namespace Brindlex.Clubs;

public enum AWSIoTMQTTStatus
{
    Unknown,
    Connecting,
    Connected,
    Disconnected,
    ConnectionRefused,
    ConnectionError,
    ProtocolError,
    ConnectionLost,
    Reconnecting,
    SubscribeError,
    UnsubscribeError,
}
