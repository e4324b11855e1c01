namespace Brindlex.Social;

/// <summary>Asks for real players to lend their faces to the computer opponents. It answers exactly once, in a later frame.</summary>
public sealed class GhostReplayFetcher
{
    const string Reply = "FetchGhostsSuccess";

    Action<bool>? onComplete;

    /// <param name="scores">The target score of each computer opponent.</param>
    public GhostReplayFetcher(int[] scores, Action<bool> onComplete)
    {
        this.onComplete = onComplete;
        NetworkManager.AddListener(Reply, HandleGhosts);
        // Without a token the request would vanish.
        if (Settings.HasToken)
            NetworkManager.SendObject(
                "ChallengesFetchGhosts",
                new { scores },
                _ => Complete(),
                _ => Complete(),
                Complete
            );
        else
            World.Post(Complete);
    }

    /// <summary>There once the answer was true.</summary>
    public GhostReplayPayload? Payload { get; private set; }

    void HandleGhosts(NetworkDataEvent data)
    {
        Payload = data.ToObject<GhostReplayPayload>();
        Complete();
    }

    void Complete()
    {
        NetworkManager.RemoveListener(Reply, HandleGhosts);
        var callback = onComplete;
        onComplete = null;
        callback?.Invoke(Payload != null);
    }
}
