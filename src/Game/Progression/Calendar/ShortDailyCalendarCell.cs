/*
 * Shows one day's reward in the calendar and whether it is claimed, ready or still to come.
 * Initialize fills the cell once and ends in Refresh, which the modal calls again after each
 * change of state. AnimateRewardClaim plays the claim before that refresh settles the look.
 */
using static Brindlex.Progression.ShortDailyCalendarHelper;

namespace Brindlex.Progression;

/// <summary>One leaf of the calendar.</summary>
public sealed partial class ShortDailyCalendarCell : Node
{
    const float ReadyScale = 1.06f;

    readonly Box paper;
    readonly Box band;
    readonly ZText title;
    readonly ZText kind;
    readonly Node prize;
    readonly GenericRewardItemPro rewardItem;
    readonly ZButton claimButton;
    readonly Mark checkmark;
    readonly Particles glitter;
    TitleHolder? titlePrize;
    Tween? pulsing;

    public int Day { get; private set; }
    public Reward Reward { get; private set; } = null!;

    /// <param name="day">From 1.</param>
    public void Initialize(Reward reward, int day, RewardStates rewardState, Action rewardClaimButtonAction)
    {
        Day = day;
        Reward = reward;
        claimButton.SetAction(rewardClaimButtonAction);
        rewardItem.Initialize(null, reward);
        title.Text = GetCalendarTranslationString("day", day);
        if (reward.IsDecoration && ItemStore.Get(reward.RewardReference) is { } item)
            ShowDecoration(item);
        Refresh(rewardState);
    }

    public void Refresh(RewardStates rewardState)
    {
        var ready = rewardState == RewardStates.ReadyForClaim;
        var claimed = rewardState == RewardStates.Claimed;
        ApplyLook(ready, claimed);
        claimButton.Active = ready;
        checkmark.Active = claimed;
        // Glitters when ready, and on the last day until it is claimed: with seven days, day 7
        // glitters from day 1 on.
        glitter.Emitting = ready || !claimed && Day == DAY_END;
        // The old pulse must stop before the scale is reset, or it would go on changing Scale and
        // a second pulse would run beside it.
        pulsing?.Cancel();
        Scale = 1;
        if (ready)
            pulsing = this.ScaleTo(ReadyScale, .7f, Ease.InOutSine).PingPong().Idle();
    }

    public void AnimateRewardClaim()
    {
        checkmark.Appear();
        var topBar = rewardItem.ObjectShower;
        topBar?.Show();
        // The top bar is reset in the callback, so it stays shown while the reward is on its way.
        rewardItem.AnimateClaim(() => topBar?.Reset());
    }

    protected override void Deactivated() => pulsing?.Cancel();
}
