namespace Brindlex.Events;

/// <summary>The player's lifetime winnings, which are the score on the all-time board.</summary>
public sealed class PlayerLifetimeZDFetcher : IDataFetcher<long>
{
    readonly LeaderboardStoreHelper board = LeaderboardStoreHelper.GenericHelper(LeaderboardType.ALL_TIME);
    Action? detach;

    public void Fetch(Action<long> onSuccess, Action onFailure)
    {
        if (board.GetPlayerEntry() != null)
        {
            Answer();
            return;
        }
        board.LoadLeaderboard();
        // When LeaderboardLoadState holds the load back, no reply will come, so the answer is given now.
        if (board.TryingToLoad())
            detach = LeaderboardStore.LeaderboardLoadOperator.AddSingleUseListenerPair(Answer, onFailure);
        else
            Answer();

        void Answer()
        {
            if (board.GetPlayerEntry() is { } entry)
                onSuccess(entry.Score);
            else
                onFailure();
        }
    }

    public void CleanUp() => detach?.Invoke();
}
