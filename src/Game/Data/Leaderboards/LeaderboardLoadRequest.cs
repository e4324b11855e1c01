namespace Brindlex.Data;

/// <summary>One load of a board, which the board's <see cref="LeaderboardLoadState"/> may hold back.</summary>
public abstract class LeaderboardLoadRequest(Leaderboard.Key key)
{
    readonly LeaderboardLoadState state = LeaderboardStore.GetState(key);

    public void Execute(LeaderboardLoadParams? parameters = null)
    {
        if (!state.ReadyToUpdate)
            return;
        state.Updating = true;
        SendRequest(parameters);
    }

    /// <summary>Must end in one of the two outcomes, or the board counts as loading for good.</summary>
    protected abstract void SendRequest(LeaderboardLoadParams? parameters);

    protected void OnSuccess() => state.SetAsUpdatedNow();

    protected void OnFailure() => state.SetAsFailed();
}

/// <summary>The board itself comes as an event of the reply.</summary>
public sealed class SimpleLeaderboardLoadRequest(Leaderboard.Key key) : LeaderboardLoadRequest(key)
{
    protected override void SendRequest(LeaderboardLoadParams? parameters)
    {
        // Without a token NetworkManager drops the request, and calls nobody.
        if (!Settings.HasToken)
        {
            OnFailure();
            return;
        }
        NetworkManager.SendObject(
            parameters?.FacebookIds is { Length: > 0 } ? "LeaderboardLoadFacebook" : "LeaderboardLoad",
            parameters,
            onSuccess: _ => OnSuccess(),
            onFailure: _ => OnFailure(),
            onTimeout: OnFailure
        );
    }
}

public sealed class LeagueLeaderboardLoadRequest(Leaderboard.Key key) : LeaderboardLoadRequest(key)
{
    protected override void SendRequest(LeaderboardLoadParams? parameters)
    {
        if (!LeagueHelper.LoadCurrentlyActiveLeague(Vesker.User, OnSuccess, OnFailure))
            OnFailure();
    }
}
