/*
 * Ranks the clubs by activity, with the prizes above the list. Initialize stores the callbacks and
 * must come before Show, which makes one store for the visit and gives it to both the prizes and
 * the entries. While the room is active, a tick each second compares the store's end date with the
 * current time and tells the prizes when it has passed.
 */
namespace Brindlex.Clubs;

/// <summary>All clubs by this week's activity points, under the prizes.</summary>
public sealed class ClubLeaderboardView : ClubRoom
{
    const string NUMBER_OF_SHOWN_CLUBS = "clubs.leaderboard.num_clubs_shown";
    const int DEFAULT_NUMBER_OF_SHOWN_CLUBS = 20;
    const float UPDATE_INTERVAL = 1;

    readonly RewardingTopSegment topSegment;
    readonly ClubEntries entries;
    Action? onClose;
    Action<LeaderboardStoreHelper> showRewardsModal = null!;
    LeaderboardStoreHelper? store;

    public ClubLeaderboardView() =>
        Children = [
            entries = new ClubEntries { Place = Fill(top: 350) },
            new ClubWall(
                ClubLook.Ranks,
                340,
                (320, 200, 220),
                new Rays(((Color)0x9AD8FF).Fade(.5f)) { Place = At(-60, -180, 760, 760) }
            ),
            CloseButton,
            Title("clubs.ranking.title"),
            topSegment = new RewardingTopSegment { Place = Across(88, 236), InRoom = true },
        ];

    public void Initialize(Action onClose, Action<LeaderboardStoreHelper> showRewardsModal)
    {
        this.onClose = onClose;
        this.showRewardsModal = showRewardsModal;
        CloseButton.SetAction(Hide);
    }

    /// <summary>The handle is made for each visit, as the player may be in another club by now.</summary>
    public void Show()
    {
        Active = true;
        // The room is already open at this point; without a club it stays open, and no store is
        // made.
        if (ClubManager.ActiveClubDetails is not { } club)
            return;
        store = LeaderboardStoreHelper.ClubActivityLeaderboardHelper(
            LeaderboardType.CLUB_ACTIVITY_LEADERBOARD,
            club.Id,
            SettingStore.Exists(NUMBER_OF_SHOWN_CLUBS)
                ? SettingStore.GetInt(NUMBER_OF_SHOWN_CLUBS)
                : DEFAULT_NUMBER_OF_SHOWN_CLUBS
        );
        topSegment.Initialize(store, showRewardsModal);
        entries.ShowSlowly(store, store.LeaderboardType, active: true);
        BrindlexLogger.ClubLeaderboardVisit(club.Level);
    }

    public void Hide()
    {
        onClose?.Invoke();
        Active = false;
        entries.Hide();
    }

    protected override void Activated() => Repeat(UPDATE_INTERVAL, Tick);

    void Tick()
    {
        // With no store or no data yet the end date is null, and comparing null gives false, so
        // nothing ends early. Once the date has passed, each tick makes the call.
        if (store?.GetData()?.Leaderboard.EndDate <= SystemTime.Now)
            topSegment.EndLeaderboard();
    }
}
