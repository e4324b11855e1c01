namespace Brindlex.Social;

/// <summary>The friend challenges' share of the lobby.</summary>
public sealed class ChallengesLobby : LobbyFeature
{
    public void StartSoloChallengeMatch(List<string> opponentIds) =>
        Lobby.TryPlayingStage(
            Parameters.SendChallenge(StageStore.StageForSocialMatches(User.Level), opponentIds),
            forSocialChallenge: true
        );
}
