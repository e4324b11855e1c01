namespace Brindlex.Data;

/// <summary>The player's lifetime winnings, which are the score on the all-time board.</summary>
public sealed class PlayerLifetimeZDFetcher : IDataFetcher<long>
{
    readonly LeaderboardStoreHelper board = LeaderboardStoreHelper.GenericHelper(LeaderboardType.ALL_TIME);
    Action? detach;

    public void Fetch(Action<long> onSuccess, Action onFailure)
    {
        if (board.GetPlayerEntry() is { } own)
        {
            onSuccess(own.Score);
            return;
        }
        var held = board.GetData();
        board.LoadLeaderboard();
        Await();

        // The store tells that some board has come, not which. When LeaderboardLoadState held the load back, none will.
        void Await()
        {
            var hasCome = board.GetData() != held;
            if (!hasCome && board.TryingToLoad())
                detach = LeaderboardStore.LeaderboardLoadOperator.AddSingleUseListenerPair(Await, onFailure);
            else if (hasCome || board.RecentlyLoaded())
                // The board has no entry for somebody who has won nothing yet.
                onSuccess(board.GetPlayerEntry()?.Score ?? 0);
            else
                onFailure();
        }
    }

    public void CleanUp() => detach?.Invoke();
}
