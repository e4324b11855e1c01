/*
 * Shows progress along a list of rewards, either all of them or a window around the player's
 * points. Both Initialize methods first build the markers through ShowRewards and then set the
 * slider, because the slider's scale depends on how many markers there are. The results version
 * also keeps a start and an end value, and shows the start.
 */
namespace Brindlex.MatchViews;

/// <summary>An event's reward track, 600 x 128: the player's points, and a marker for each prize over a bar.</summary>
public sealed partial class EventProgression : Box
{
    readonly Picture eventIcon;
    readonly Node markers;
    readonly Bar progressionSlider;
    /// <summary>
    /// The index in the rewards of the first marker shown, 0 when all are on show; it is not a
    /// score.
    /// </summary>
    int dynamicLastRewardScore;

    public ZText EventPoints { get; }
    public ScrollArea Scroller { get; }

    /// <summary>Where won points fly to.</summary>
    public Node ProgressionRectTransform => eventIcon;

    public List<EventRewardView> EventRewardViews { get; } = [];
    public float SliderInitial { get; private set; }
    public float SliderFinal { get; private set; }

    /// <summary>From 0 to 1, of which each marker owns an equal share.</summary>
    public float SliderValue
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            // Turns the share into a number of markers: .5 of four is 2. The markers and the bar's
            // width must already be in place.
            ShowProgress(field * EventRewardViews.Count);
        }
    }

    /// <summary>For a room: all prizes, scrolled to the next one.</summary>
    public void Initialize(PlayerEventParticipation participation, List<EventReward> rewards, string? icon)
    {
        ShowRewards(participation.PointsEarned, participation.LastTierClaimed, rewards, 0, rewards.Count, icon);
        SliderValue = GetSliderValue(participation.PointsEarned, rewards);
        Scroller.IgnoresTouches = false;
        var claimed = rewards.Count(tier => tier.PointThreshold <= participation.LastTierClaimed);
        // Leaves two claimed prizes in view before the next one: five claimed scroll by 3 * 116 =
        // 348, two or fewer not at all.
        Scroller.Scrolled = Math.Max(0, claimed - 2) * MarkerStep;
    }

    /// <summary>For the results: the few prizes around the points that the player had before the match.</summary>
    public void InitializeForFinalResults(
        int previousTotalEventPoints,
        int eventPointsWon,
        int previousLastTierClaimed,
        List<EventReward> rewards,
        string? icon
    )
    {
        var window = StageHelper.RewardRangeForPoints(rewards, previousTotalEventPoints);
        ShowRewards(
            previousTotalEventPoints,
            previousLastTierClaimed,
            rewards,
            window.First,
            window.Second - window.First + 1,
            icon
        );
        SliderInitial = GetSliderValue(previousTotalEventPoints, rewards);
        // May come out above 1 when the winnings lead past the window; SliderValue clamps it when
        // it is set.
        SliderFinal = GetSliderValue(previousTotalEventPoints + eventPointsWon, rewards);
        SliderValue = SliderInitial;
        Scroller.IgnoresTouches = true;
    }

    /// <summary>
    /// Finds the first reward not yet passed and adds the part covered since the one before it.
    /// With thresholds 100, 300 and 600 all shown, 200 points give next = 1 and part = .5, so 1.5 /
    /// 3 = .5. The thresholds must ascend, and ShowRewards must have run for the same list.
    /// </summary>
    public float GetSliderValue(int points, List<EventReward> rewards)
    {
        if (rewards.Count == 0)
            return 0;
        if (points >= rewards[^1].PointThreshold)
            return 1;
        // Finds a match as long as the window starts inside the list, since the check above has
        // left only points below the last threshold.
        var next = rewards.FindIndex(dynamicLastRewardScore, tier => tier.PointThreshold >= points);
        var high = rewards[next].PointThreshold;
        var low = next > 0 ? rewards[next - 1].PointThreshold : 0;
        // Points equal to a threshold give 1 and so reach its marker exactly. Two equal thresholds
        // would otherwise divide by zero.
        var part = high > low ? (float)(points - low) / (high - low) : 1;
        return (next - dynamicLastRewardScore + part) / EventRewardViews.Count;
    }

    public void RingNextReward()
    {
        // When all are claimed this is null, and no marker is ringed.
        var next = EventRewardViews.Find(marker => !marker.Claimed);
        EventRewardViews.ForEach(marker => marker.IsNext = marker == next);
    }

    void ShowRewards(int points, int lastTierClaimed, List<EventReward> rewards, int first, int count, string? icon)
    {
        EventPoints.Text = TextFormatter.Commas(points);
        eventIcon.Path = icon;
        dynamicLastRewardScore = first;
        markers.DestroyChildren();
        EventRewardViews.Clear();
        for (var i = 0; i < count; i++)
        {
            var marker = markers.Add(new EventRewardView { Place = MarkerPlace(i) });
            // The second argument is the slider value at which this marker is reached: .25, .5,
            // .75 and 1 for four.
            marker.Initialize(rewards[first + i], (i + 1f) / count, icon, lastTierClaimed);
            EventRewardViews.Add(marker);
        }
        RingNextReward();
        FitStrip(count);
    }
}
