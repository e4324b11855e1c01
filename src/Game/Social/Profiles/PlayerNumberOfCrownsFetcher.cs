namespace Brindlex.Social;

/// <summary>Counts the friend challenges that a player has won, loading the challenges if they have not been.</summary>
public sealed class PlayerNumberOfCrownsFetcher(string? facebookId) : IDataFetcher<int>
{
    Action<int>? onSuccess;
    Action? onFailure;

    public void Fetch(Action<int> onSuccess, Action onFailure)
    {
        CleanUp();
        // A guest cannot take part in challenges, and the store refuses to load them for one.
        if (string.IsNullOrEmpty(facebookId))
        {
            onSuccess(0);
            return;
        }
        this.onSuccess = onSuccess;
        this.onFailure = onFailure;
        if (ChallengeStore.PreviousLoadPayload is { } loaded)
        {
            Succeed(loaded);
            return;
        }
        ChallengeStore.ChallengeLoadSuccess += Succeed;
        ChallengeStore.ChallengeLoadFailure += Fail;
        ChallengeStore.LoadChallenges();
    }

    public void CleanUp()
    {
        ChallengeStore.ChallengeLoadSuccess -= Succeed;
        ChallengeStore.ChallengeLoadFailure -= Fail;
        onSuccess = null;
        onFailure = null;
    }

    void Succeed(ChallengeLoadPayload challenges)
    {
        onSuccess?.Invoke(challenges.GetNumChallengesWon(facebookId));
        CleanUp();
    }

    void Fail()
    {
        onFailure?.Invoke();
        CleanUp();
    }
}
