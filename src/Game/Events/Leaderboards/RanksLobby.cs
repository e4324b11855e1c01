namespace Brindlex.Events;

/// <summary>The share of leaderboards and league in the lobby.</summary>
public sealed class RanksLobby : LobbyFeature
{
    public override void Enter() => LeagueHelper.LoadCurrentlyActiveLeague(User);

    public override void SetUp() =>
        Home.InitializeLeaderboardsButton(null, level => Lobby.ShowFeatureLockedModal(UnlockableFeature.League, level));
}
