namespace Brindlex.Match;

/// <summary>Sends the final score back to the friend whose challenge was played.</summary>
public sealed class ChallengeResponder(string? opponentFbId) : DefaultModelSubscriber
{
    public override void EndGame(Logic model)
    {
        if (!string.IsNullOrEmpty(opponentFbId))
            ChallengeStore.RespondToChallenge(opponentFbId, model.CurrentPlayer.TotalWinnings);
    }
}
