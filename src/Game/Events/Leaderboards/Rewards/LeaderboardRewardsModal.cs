/*
 * Shows the prizes at once and the rest when the board's data arrives. Initialize stores the board
 * and the close action and has to come before OnOpen, which reads both to build the rows. Update
 * then polls the store until it has data, and once only starts the clock, marks the player's tier
 * and decides on the ended badge. The flag loaded separates the two stages.
 */
namespace Brindlex.Events;

/// <summary>All prizes of a board, with the tier that the player's rank is in and the time that is left.</summary>
public sealed partial class LeaderboardRewardsModal : Modal
{
    readonly ShowBox box;
    readonly Heap[] rewardHeader;
    readonly CaptionClock clock;
    readonly Node endMessage;
    readonly ScrollList list;
    /// <summary>
    /// Kept beside the list so that Update can mark the player's tier in rows that are already
    /// shown.
    /// </summary>
    List<RewardTierView> rewardTiers = [];
    LeaderboardStoreHelper store = null!;
    IModalCloseAction closeAction = null!;
    bool loaded;

    /// <summary>
    /// The item whose picture fills the three heaps above the box; it follows from the type of
    /// board, not from the rewards in the list.
    /// </summary>
    string HeaderItem =>
        store.LeaderboardType switch
        {
            LeaderboardType.TOURNAMENT_HIGHEST_SCORE => Item.SOFT_CURRENCY,
            LeaderboardType.CLUB_ACTIVITY_LEADERBOARD => "club_cash",
            _ => Item.HARD_CURRENCY,
        };

    string ClockInfoKey =>
        store.LeaderboardType switch
        {
            LeaderboardType.CLUB_ACTIVITY_LEADERBOARD => "club_leaderboard.timer.resets_in",
            LeaderboardType.LEAGUE_LEADERBOARD => "personal_leagues.modal.rewards_clock_info_text",
            _ => "goal.timer.ends_in",
        };

    public void Initialize(LeaderboardStoreHelper store, IModalCloseAction closeAction)
    {
        this.store = store;
        this.closeAction = closeAction;
    }

    public override void OnOpen()
    {
        // Starting over here lets Update fill in the clock and the badge again each time the modal
        // opens.
        loaded = false;
        clock.Active = false;
        endMessage.Active = false;
        Bind(box.Close, closeAction);
        Bind(Overlay, closeAction);
        foreach (var (index, heap) in rewardHeader.Index())
            heap.Show(RewardLook.Picture(HeaderItem), index == rewardHeader.Length - 1 ? 6 : 3);

        var rewards = store.GetRewards();
        // The index is the place in the ordered table from 0, which sets the size of each row's
        // heap. It is not the rank: a fourth tier for ranks 4 to 10 has index 3.
        rewardTiers =
        [
            .. rewards
                .OrderedTiers()
                .GetList()
                .Select((tier, index) => new RewardTierView(index, store.RewardHelper, tier, rewards.Get(tier)!)),
        ];
        list.Show(rewardTiers);
        FitRows();
    }

    protected override void Update()
    {
        // Runs on every update until the store has data, then stops at the flag.
        if (loaded || store.GetData() is not { } board)
            return;
        loaded = true;
        var end = board.Leaderboard.EndDate;
        clock.Active = true;
        // Evaluated on each reading, so the clock stops at zero after the end. A board without an
        // end date also reads zero, since a comparison with null is false, and end.Value is not
        // touched.
        clock.Initialize(() => end > SystemTime.Now ? Tollver.TimeUntil(end.Value) : TimeSpan.Zero);
        clock.SetInfoText(ClockInfoKey);
        clock.StartTicking();
        if (board.PlayerTier is { } playerTier)
            rewardTiers.ForEach(row => row.ToggleHighlight(playerTier));
        // Without an end date this is false too, so such a board is not marked as ended.
        endMessage.Active = end <= SystemTime.Now;
    }
}
