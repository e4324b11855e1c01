namespace Brindlex.Progression;

/// <summary>The goals' share of the lobby.</summary>
public sealed class GoalsLobby : LobbyFeature
{
    public override void SetUp() =>
        Home.InitializeGoalsButton(null, level => Lobby.ShowFeatureLockedModal(UnlockableFeature.Goals, level));
}
