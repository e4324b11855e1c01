namespace Brindlex.Clubs;

/// <summary>The clubs' share of the lobby.</summary>
public sealed class ClubsLobby : LobbyFeature
{
    public override void SetUp() => ClubManager.RefreshCurrentClub();
}
