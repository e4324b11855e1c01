namespace Brindlex.Social;

/// <summary>Asks for real players to lend their faces to the computer opponents. It answers exactly once, in a later frame.</summary>
public sealed class GhostReplayFetcher
{
    /// <param name="scores">The target score of each computer opponent.</param>
    public GhostReplayFetcher(int[] scores, Action<bool> onComplete) =>
        new ServerRequest("ChallengesFetchGhosts", new { scores }).Ask<GhostReplayPayload>(
            "FetchGhostsSuccess",
            answer =>
            {
                Payload = answer.Reply;
                onComplete(answer.Replied);
            }
        );

    /// <summary>There once the answer was true.</summary>
    public GhostReplayPayload? Payload { get; private set; }
}
