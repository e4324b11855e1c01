/*
 * Shows a day's reward on a button whose look follows the state of its claim. Initialize sets the
 * day, the action and the reward, then leaves title, colours, checkmark and glitter to Refresh,
 * which can be called alone when the state changes. AnimateRewardClaim plays the reward's
 * animation but does not restyle the cell.
 */
namespace Brindlex.Ui;

/// <summary>One day of the calendar, 140 x 180.</summary>
public sealed class ShortDailyCalendarCell : ZButton
{
    public enum RewardStates
    {
        NotReadyForClaim,
        ReadyForClaim,
        Claimed,
    }

    readonly GenericRewardItemPro rewardItem = new() { Place = Centre(84, 84, y: -6) };
    readonly ZText title = new("", 20) { Place = Across(10, 28, 8), Wrap = false };
    readonly Particles glitter = new(Sparks.Glitter);

    public ShortDailyCalendarCell()
        : base(Kit.Secondary)
    {
        Place = Centre(140, 180);
        Content = [title, rewardItem, glitter];
    }

    public int Day { get; private set; }

    /// <param name="day">From 1.</param>
    public void Initialize(Reward reward, int day, RewardStates rewardState, Action rewardClaimButtonAction)
    {
        Day = day;
        SetAction(rewardClaimButtonAction);
        // Clears the checkmark, so it must come before Refresh, which sets it again for a claimed
        // day.
        rewardItem.Initialize(null, reward);
        Refresh(rewardState);
    }

    public void Refresh(RewardStates rewardState)
    {
        var ready = rewardState == RewardStates.ReadyForClaim;
        var claimed = rewardState == RewardStates.Claimed;
        // Null without such an achievement; no day equals it then, and just a ready cell glitters.
        var lastDay = AchievementStore.Get(AchievementType.ShortDailyCalendarFinished)?.ProgressRequired;
        title.Text = ready
            ? TranslationStore.GetTranslation("short_daily_calendar.claim")
            : TranslationStore.GetTranslation("short_daily_calendar.day", Day);
        Style =
            ready ? Kit.Premium
            : claimed ? Kit.Disabled
            : Kit.Secondary;
        title.Color = rewardItem.Amount.Color = Style.Text;
        rewardItem.Amount.Shadow = ready ? default : Kit.TextDrop;
        rewardItem.SetClaimed(claimed);
        // A ready cell glitters on any day, the last day also while it is not ready yet, and a
        // claimed one never.
        glitter.Emitting = ready || !claimed && Day == lastDay;
    }

    public void AnimateRewardClaim() => rewardItem.AnimateClaim();
}
