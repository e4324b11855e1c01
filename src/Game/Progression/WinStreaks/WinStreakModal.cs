/*
 * Shows the rewards for winning streaks as a column of rungs beside a tube of fire, in one of two
 * modes set by data.Animate. Initialize has to run before OnOpen, since the data and the close
 * action are null until then. OnOpen builds the rungs and the footer, then either starts Climb,
 * which plays the win and its payment, or lets a tap on the overlay close the modal. The fields
 * highlight and newTier are shared by BuildTiers, which sets them, and by Climb and TimeRemaining,
 * which act on them later.
 */
using System.Collections;

namespace Brindlex.Progression;

/// <summary>The ladder of the win streak. After a win the player climbs a rung and is paid; in the lobby it is only looked at.</summary>
public sealed partial class WinStreakModal : Modal
{
    const float WaitBeforeClimbing = 1,
        TweenTierChangeTime = .7f,
        WaitBeforeClosing = 1;

    readonly WinStreakHeader header;
    readonly Column ladder;
    readonly ClockWithInfoText timer;
    readonly ZText bottomInfo,
        invitation;
    readonly ZButton closeButton;
    readonly Node sparkles;
    readonly WinStreakTube tube;
    readonly ShareButtonInstantiator shareButton;
    readonly MinimizableModalContentAnimator minimizer;
    WinStreakModalData data = null!;
    IModalCloseAction closeAction = null!;
    WinStreakTier? highlight;
    WinStreakTier? newTier;

    /// <summary>
    /// While a win is being played the modal can't be dismissed in the usual way; the way out is
    /// closeAction, bound or invoked by Climb.
    /// </summary>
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
        // After a win the ladder opens one win behind, so that there is a step to animate: with
        // Wins at 5 it opens at 4 and Climb brings it to 5.
        var initialWinStreak = data.Animate ? data.Wins - 1 : data.Wins;
        header.Initialize(initialWinStreak);
        // Comes before StartTimer, because TimeRemaining reads the highlight that is set here.
        BuildTiers(initialWinStreak);
        ShowFooter(withTimer: data.HighestClaimedReward >= 1);
        if (timer.Active)
            StartTimer();
        sparkles.Active = data.Animate;
        closeButton.Active = !data.Animate;
        Bind(closeButton, closeAction);
        shareButton.Initialize(
            data.Animate ? ShareableMoment.CheckWinStreak(data.Wins) : null,
            ShareableMoment.Location.WinStreakModal
        );
        // Hidden in both modes at first; Climb brings it back at its end if there is something to
        // share.
        shareButton.Hide();
        if (data.Animate)
            Run(Climb());
        else
            Bind(Overlay, closeAction);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        // A tap on the overlay can close the modal while Climb is still running, and Climb would
        // otherwise go on to invoke closeAction a second time.
        StopRoutines();
    }

    /// <summary>
    /// Undoes the HideBar calls in Climb.
    /// </summary>
    public override void OnClose() => TopBarPro.ShowBar();

    void BuildTiers(int winStreak)
    {
        ladder.DestroyChildren();
        highlight = null;
        newTier = null;
        List<int> lengths = [.. data.TierRewards.Keys];
        lengths.Sort();
        // Runs from the longest streak to the shortest, so the longest lies at the top and the
        // first rung within reach is the highest one. With rungs at 1, 3 and 5 and a streak of 4,
        // the row for 3 is highlighted.
        for (var position = lengths.Count - 1; position >= 0; position--)
        {
            var wins = lengths[position];
            // A reward that this very win has paid is still drawn as unclaimed, so that Climb can
            // play its claim. With the highest claimed at 5 and GrantReward set, 3 is claimed and
            // 5 is not yet.
            var claimed = wins < data.HighestClaimedReward || wins == data.HighestClaimedReward && !data.GrantReward;
            var row = ladder.Add(new WinStreakTier());
            // The divisor is at least 1, so a ladder with a single rung gets part 0 instead of
            // dividing zero by zero.
            row.Initialize(wins, data.TierRewards[wins].Quantity, position / Math.Max(1f, lengths.Count - 1), claimed);
            if (winStreak >= wins && highlight == null)
                Highlight(row);
            // Stays null when no rung has exactly this length; Climb then changes the header's
            // number but leaves the tube and the rewards alone.
            if (wins == data.Wins)
                newTier = row;
        }
        tube.Initialize(lengths.Count, WinStreakTier.RowHeight / 2 - 4, RungStep);
        tube.Rungs = RungOf(highlight);
    }

    /// <summary>
    /// Counts from the foot, while sibling indexes count from the top: of three rows, the one at
    /// index 0 is rung 3 and the one at index 2 is rung 1. No row gives 0, which puts the fire out.
    /// </summary>
    int RungOf(WinStreakTier? row) => row == null ? 0 : ladder.Children.Count - row.SiblingIndex;

    void Highlight(WinStreakTier? row)
    {
        highlight?.Highlighted = false;
        highlight = row;
        highlight?.Highlighted = true;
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

    /// <summary>
    /// Also notices that the streak has run out while the player looks at it in the lobby, and then
    /// lets the ladder fall to 0. Clearing the highlight makes this happen once, however often the
    /// clock asks. The result is never negative.
    /// </summary>
    TimeSpan TimeRemaining()
    {
        var left = data.WinStreakExpiry - SystemTime.Now;
        if (left >= TimeSpan.Zero)
            return left;
        if (!data.Animate && highlight != null)
        {
            Highlight(null);
            tube.ClimbTo(0, TweenTierChangeTime);
            header.AnimateAmountChange(0, TweenTierChangeTime);
        }
        return TimeSpan.Zero;
    }

    IEnumerator Climb()
    {
        TopBarPro.HideBar();
        yield return Wait.Seconds(WaitBeforeClimbing);
        // Not sooner: the taps that hurried the rewards would close it unseen.
        Bind(Overlay, closeAction);
        Audio.Play("dailyBonusPremiumTileOn");
        // Not waited for: the fire and the header's number move together over the same time, and
        // the highlight jumps to the new rung when the fire gets there.
        if (newTier != null)
            tube.ClimbTo(RungOf(newTier), TweenTierChangeTime).Then(() => Highlight(newTier));
        yield return header.AnimateAmountChange(data.Wins, TweenTierChangeTime);
        if (data.GrantReward && newTier != null)
        {
            yield return newTier.AnimateClaim();
            yield return newTier.AnimateStrike();
        }
        // With something to share the modal stays open until the player closes it; otherwise it
        // closes itself after a short wait.
        if (shareButton.CanShare)
        {
            TopBarPro.HideBar();
            shareButton.Appear();
            closeButton.Appear();
            yield break;
        }
        yield return Wait.Seconds(WaitBeforeClosing);
        closeAction.Invoke();
    }
}
