namespace Brindlex.Progression;

/// <summary>The daily spinner's share of the lobby.</summary>
public sealed class SpinnerLobby : LobbyFeature
{
    public override void SetUp() =>
        Home.InitializeDailySpinnerButton(
            null,
            level => Lobby.ShowFeatureLockedModal(UnlockableFeature.DailySpinner, level)
        );
}
