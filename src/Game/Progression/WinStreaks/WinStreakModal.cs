using System.Collections;

namespace Brindlex.Progression;

/// <summary>The ladder of the win streak. After a win the player climbs a rung and is paid; in the lobby it is only looked at.</summary>
public sealed partial class WinStreakModal : Modal
{
    const float WaitBeforeClimbing = .5f,
        TweenTierChangeTime = .7f,
        WaitBeforeClosing = 1;

    readonly WinStreakHeader header;
    readonly Column ladder;
    readonly ClockWithInfoText timer;
    readonly ZText bottomInfo;
    readonly ZButton closeButton;
    readonly Rays sparkles;
    readonly MinimizableModalContentAnimator minimizer;
    WinStreakModalData data = null!;
    IModalCloseAction closeAction = null!;
    RewardTierHighlight? highlight;
    WinStreakTier? newTier;

    public override ModalDismissability Dismissability =>
        data.Animate ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    /// <param name="closeAction">After a win it must close by force.</param>
    public void Initialize(WinStreakModalData data, IModalCloseAction closeAction, Node? transformToMinimizeTo)
    {
        this.data = data;
        this.closeAction = closeAction;
        minimizer.Initialize(transformToMinimizeTo);
    }

    public override void OnOpen()
    {
        var initialWinStreak = data.Animate ? data.Wins - 1 : data.Wins;
        header.Initialize(initialWinStreak);
        BuildTiers(initialWinStreak);
        timer.Active = bottomInfo.Active = data.HighestClaimedReward >= 1;
        if (timer.Active)
            StartTimer();
        sparkles.Active = data.Animate;
        closeButton.Active = !data.Animate;
        Bind(closeButton, closeAction);
        if (data.Animate)
            Run(Climb());
        else
            Bind(Overlay, closeAction);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        StopRoutines();
    }

    void BuildTiers(int winStreak)
    {
        ladder.DestroyChildren();
        highlight = null;
        newTier = null;
        List<int> lengths = [.. data.TierRewards.Keys];
        lengths.Sort();
        for (var position = lengths.Count - 1; position >= 0; position--)
        {
            var wins = lengths[position];
            var claimed = wins < data.HighestClaimedReward || wins == data.HighestClaimedReward && !data.GrantReward;
            var row = ladder.Add(new WinStreakTier());
            row.Initialize(wins, data.TierRewards[wins].Quantity, lightBackground: position % 2 == 0, claimed);
            if (winStreak >= wins)
                highlight ??= row.Add(new RewardTierHighlight());
            if (wins == data.Wins)
                newTier = row;
        }
    }

    void StartTimer()
    {
        timer.Initialize(TimeRemaining, () => !ActiveInScene);
        timer.SetInfoText("lobby.winstreak_modal.timer_description");
        timer.StartTicking();
        bottomInfo.Text = TranslationStore.GetTranslation(
            "lobby.winstreak_modal.top_bottom_info",
            Math.Round(TimeRemaining().TotalDays)
        );
    }

    TimeSpan TimeRemaining()
    {
        var left = data.WinStreakExpiry - SystemTime.Now;
        if (left >= TimeSpan.Zero)
            return left;
        if (!data.Animate && highlight != null)
        {
            highlight.Destroy();
            highlight = null;
            header.AnimateAmountChange(0, TweenTierChangeTime);
        }
        return TimeSpan.Zero;
    }

    IEnumerator Climb()
    {
        yield return Wait.Seconds(WaitBeforeClimbing);
        // Not sooner: the taps that hurried the rewards would close it unseen.
        Bind(Overlay, closeAction);
        Audio.Play("dailyBonusPremiumTileOn");
        if (newTier != null)
            MoveHighlightTo(newTier);
        yield return header.AnimateAmountChange(data.Wins, TweenTierChangeTime);
        if (data.GrantReward && newTier != null)
        {
            yield return newTier.AnimateClaim();
            yield return newTier.AnimateStrike();
        }
        yield return Wait.Seconds(WaitBeforeClosing);
        closeAction.Invoke();
    }

    void MoveHighlightTo(WinStreakTier row)
    {
        var from = highlight == null ? -row.Height : highlight.Parent!.LocalPosition.Y - row.LocalPosition.Y;
        if (highlight == null)
            (highlight = new()).TweenAlpha(0, 1, TweenTierChangeTime);
        highlight.SetParent(row);
        highlight.SlideFrom((0, from), TweenTierChangeTime, Ease.InOutCubic);
    }
}
