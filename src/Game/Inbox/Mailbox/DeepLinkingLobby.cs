/*
 * Runs the gift check on SetUp; DeepLinking itself prevents a second gift.
 */
namespace Brindlex.Inbox;

public sealed class DeepLinkingLobby : LobbyFeature
{
    public override void SetUp() => DeepLinking.CheckForRewards();
}
