/*
 * Puts the daily ranking under a segment for its rewards and tells that segment when the board is
 * over. Initialize supplies the store and has to run before the first Update, which reads it.
 */
namespace Brindlex.Events;

/// <summary>The daily board, which stands in for the league while that is off.</summary>
public sealed class RewardingLeaderboard : PlayerEntriesTab
{
    readonly RewardingTopSegment topSegment;

    public RewardingLeaderboard()
        : base(listTop: 248) =>
        Children = [
            topSegment = new RewardingTopSegment { Place = Across(0, 222) },
            new ColumnHeadings { Place = Across(226, 22) },
        ];

    public void Initialize(LeaderboardStoreHelper store, Action<LeaderboardStoreHelper> showRewardsModal)
    {
        Store = store;
        topSegment.Initialize(store, showRewardsModal);
    }

    protected override void Update()
    {
        // A comparison with null is false, so nothing happens without data or an end date. Once
        // the end is reached, the call is repeated at each update.
        if (Store.GetData()?.Leaderboard.EndDate <= SystemTime.Now)
            topSegment.EndLeaderboard();
    }
}
