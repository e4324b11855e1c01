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
        else if (board.RecentlyLoaded())
            Answer();
        else
            onFailure();

        // The board has no entry for somebody who has won nothing yet.
        void Answer() => onSuccess(board.GetPlayerEntry()?.Score ?? 0);
    }

    public void CleanUp() => detach?.Invoke();
}
