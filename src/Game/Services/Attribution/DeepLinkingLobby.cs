/*
 * Hands this lobby feature's set-up over to the deep-link check for rewards.
 */
namespace Brindlex.Services;

public sealed class DeepLinkingLobby : LobbyFeature
{
    public override void SetUp() => DeepLinking.CheckForRewards();
}
