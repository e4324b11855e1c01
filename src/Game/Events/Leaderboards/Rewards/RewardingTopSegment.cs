/*
 * Puts the podium together with a line that shows either the time left or the ended label.
 * Initialize sets the podium at once and hides both; Update waits for the server's time and the
 * end date, then starts the countdown. EndLeaderboard swaps the countdown for the label, which the
 * owner has to ask for, as nothing here watches for the end. The flag loaded records that the
 * countdown has begun.
 */
namespace Brindlex.Events;

/// <summary>The prizes of a board and, below them, the time until they are paid: 222 high.</summary>
public sealed class RewardingTopSegment : Node
{
    readonly RewardsSegment rewards;
    readonly InterpolatedTimeRemaining timeLeft;
    readonly Node leaderboardEndedLabel;
    LeaderboardStoreHelper? store;
    bool loaded;

    public RewardingTopSegment(string timeLeftKey = "leaderboards.ends_in") =>
        Children = [
            rewards = new RewardsSegment { Place = TopCentre(0, 600, 178) },
            timeLeft = new InterpolatedTimeRemaining(timeLeftKey) { Place = TopCentre(186, 36, 36), Active = false },
            leaderboardEndedLabel = new Tag(TranslationStore.GetTranslation("leaderboards.ended"), "stopwatch")
            {
                Place = TopCentre(186, 36, 36),
                Active = false,
            },
        ];

    /// <summary>The podium stands on the foot of its place in the room itself, and the time is above it: 236 high.</summary>
    public bool InRoom
    {
        init
        {
            // Setting it to false keeps the layout that the constructor made.
            if (!value)
                return;
            rewards.Skin = null;
            rewards.Place = BottomCentre(-12, 600, 178);
            // The two share one place, as they are not meant to be seen together.
            timeLeft.Place = leaderboardEndedLabel.Place = TopCentre(0, 38, 38);
        }
    }

    public void Initialize(LeaderboardStoreHelper store, Action<LeaderboardStoreHelper> rewardsButtonAction)
    {
        this.store = store;
        // Lets Update look for the end date again when the segment is given another board.
        loaded = false;
        rewards.Initialize(store, rewardsButtonAction);
        timeLeft.Active = false;
        leaderboardEndedLabel.Active = false;
    }

    public void EndLeaderboard()
    {
        // Until the countdown has started there is nothing to swap, and the call changes nothing.
        if (!loaded)
            return;
        timeLeft.Active = false;
        leaderboardEndedLabel.Active = true;
    }

    protected override void Update()
    {
        // Tried on each update until all of it is there: the store from Initialize, the server's
        // time and an end date. A board without an end date shows no countdown.
        if (loaded || !SystemTime.HasServerTime || store?.GetData()?.Leaderboard.EndDate is not { } end)
            return;
        loaded = true;
        timeLeft.Active = true;
        timeLeft.Initialize(end);
    }
}
