namespace Brindlex.Lobby;

/// <summary>A stage's own clues are fetched when the player first stands in the lobby with that stage open.</summary>
public sealed class StagePacksLobby : LobbyFeature
{
    public override void SetUp() =>
        BackgroundContentFetcher.Fetch(
            StageStore
                .AllNonSpecial()
                .Where(stage => stage.HasThemedContent && stage.IsUnlocked(User))
                .Reverse()
                .Select(stage => stage.PackReference)
        );
}
