/*
 * Names the steps of Chat's connect sequence and its outcomes.
 */
namespace Brindlex.Clubs;

public enum ChatStatus
{
    Unknown,
    FetchingIgnoredUsers,
    FetchingMessages,
    Connecting,
    Connected,
    Disconnected,
    Error,
}
