namespace Brindlex.Events;

/// <summary>The player's league, the time that its season has left, and the way to the ladder.</summary>
public sealed partial class LeagueTopSegment : Node
{
    readonly Picture tierBadge;
    readonly ZText tierName;
    readonly ZButton showTiersButton;
    readonly CaptionClock timeLeft;
    readonly Node leaderboardEndedLabel;
    readonly ColumnHeadings headings;
    LeaderboardStoreHelper? store;
    Action<int> showTiersModalAction = null!;
    FullBoard? shownBoard;

    public void Initialize(LeaderboardStoreHelper store, Action<int> showTiersModalAction, bool hideRewards)
    {
        this.store = store;
        this.showTiersModalAction = showTiersModalAction;
        shownBoard = null;
        headings.ShowsPrizes = !hideRewards;
        timeLeft.Active = false;
        leaderboardEndedLabel.Active = false;
        ShowTier(store.GetLastPlayerTierViewed());
    }

    protected override void Update()
    {
        if (store?.GetData() is not { Leaderboard.EndDate: { } end } board || board == shownBoard)
            return;
        shownBoard = board;
        leaderboardEndedLabel.Active = false;
        timeLeft.Active = true;
        // By the board's own end: the stored one follows a moment later, and until then would say that a new season is over.
        timeLeft.Initialize(() => Tollver.TimeUntil(end), () => end < SystemTime.Now, EndLeaderboard);
        timeLeft.StartTicking();
        ShowTier(LeagueHelper.GetPlayerTierIndex());
    }

    void ShowTier(int tier)
    {
        showTiersButton.SetAction(showTiersModalAction, tier);
        tierBadge.Path = LeagueHelper.GetBadgeForTier(tier);
        tierName.Text = LeagueHelper.GetTierName(tier).ToUpperInvariant();
    }

    void EndLeaderboard()
    {
        timeLeft.Active = false;
        leaderboardEndedLabel.Active = true;
    }
}
