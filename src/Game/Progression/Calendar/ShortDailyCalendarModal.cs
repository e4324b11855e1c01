/*
 * Runs the open calendar: Initialize hands each cell its reward, its state and the shared Claim
 * action. A claim changes the stored progress through ShortDailyCalendarHelper, then the avatar,
 * cells and clock are read afresh from it. Between rewards the clock counts down and calls
 * OnRewardReady, which makes the next cell claimable without reopening the modal.
 */
using static Brindlex.Progression.ShortDailyCalendarHelper;

namespace Brindlex.Progression;

/// <summary>The days of the first week. While a reward is ready, claiming it is the only way on.</summary>
public sealed partial class ShortDailyCalendarModal : Modal
{
    const string OutfitFormat = "{0}_short_daily_calendar";

    readonly Sheet sheet;
    readonly AvatarWithBoardAndStamp avatar;
    readonly CaptionClock clock;
    readonly ShortDailyCalendarCell[] cells;

    IModalCloseAction closeModalAction = null!;
    Action onClaimDecorationAction = null!;
    Action? onCloseAction;
    string rewardSource = "";
    bool hadServerTime;

    /// <summary>
    /// Server time is noted once, in Initialize, so a modal opened without it stays dismissable
    /// even if the time arrives later. The reward is asked for anew each time, so a claim lifts the
    /// lock.
    /// </summary>
    public override ModalDismissability Dismissability =>
        hadServerTime && HasUnclaimedReward ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    public void Initialize(
        IModalCloseAction closeModalAction,
        Action onClaimDecorationAction,
        string rewardSource,
        Action? onCloseAction
    )
    {
        this.closeModalAction = closeModalAction;
        this.onClaimDecorationAction = onClaimDecorationAction;
        this.rewardSource = rewardSource;
        this.onCloseAction = onCloseAction;
        hadServerTime = Vesker.HasServerTime;
        // Take keeps the index within the cells if there are more rewards than cells. Index 0 is
        // day 1.
        foreach (var (index, reward) in GetRewards().Take(cells.Length).Index())
            cells[index].Initialize(reward, index + 1, CalculateRewardState(index + 1), Claim);
        RefreshAvatar();
        RefreshClock();
    }

    public override void OnOpen()
    {
        Bind(sheet.Close, closeModalAction);
        Bind(Overlay, closeModalAction);
    }

    public override void OnClose() => ActionExtensions.InvokeOnce(ref onCloseAction);

    /// <summary>
    /// Piece("board") gives "board_short_daily_calendar".
    /// </summary>
    static string Piece(string kind) => string.Format(OutfitFormat, kind);

    void Claim()
    {
        // The cell is found by state, not by which button was pressed. At most one day is
        // claimable, the one after LastClaimedDay, and a press when none is does nothing.
        if (cells.FirstOrDefault(cell => IsRewardClaimable(cell.Day)) is not { Reward: var reward } cell)
            return;
        // The reward and cell were picked beforehand, because this call moves LastClaimedDay on
        // and the cell would no longer be found as claimable.
        ClaimRewards(reward);
        cell.AnimateRewardClaim();
        if (reward.IsDecoration)
            onClaimDecorationAction();
        BrindlexLogger.CalendarRewardReceive(
            reward.RewardReference,
            reward.RewardModel,
            reward.Quantity,
            cell.Day,
            rewardSource
        );
        RefreshAvatar();
        RefreshCells();
        RefreshClock();
    }

    void RefreshCells()
    {
        foreach (var cell in cells)
            cell.Refresh(CalculateRewardState(cell.Day));
    }

    void RefreshAvatar()
    {
        // The avatar wears the whole outfit from the start; the locks below mark the pieces not
        // yet claimed.
        avatar.Initialize(
            AvatarWithBoardAndStampData.GetForCustomItems(
                Vesker.User,
                Piece("board"),
                Piece("title"),
                Piece("stamp"),
                Piece("frame")
            )
        );
        avatar.ToggleBoardLocked(!IsRewardClaimed("board"));
        avatar.ToggleFrameLocked(!IsRewardClaimed("frame"));
        avatar.ToggleStampLocked(!IsRewardClaimed("stamp"));
        avatar.ToggleTitleLocked(!IsRewardClaimed("limited_time_title"));
    }

    void RefreshClock()
    {
        var ready = HasUnclaimedReward;
        // No close button while a reward waits, in line with Dismissability.
        sheet.Close.Active = !ready;
        // After the last day there is nothing to count down to.
        clock.Active = !ready && LastClaimedDay < DAY_END;
        // Stopped before the early return, so that an earlier countdown does not run on behind a
        // hidden clock.
        clock.StopTicking();
        if (!clock.Active)
            return;
        clock.Initialize(() => TimeLeftToNextReward, () => HasUnclaimedReward, OnRewardReady, handleOffline: true);
        clock.StartTicking();
    }

    /// <summary>
    /// With the reward now ready, RefreshClock hides the clock and the close button.
    /// </summary>
    void OnRewardReady()
    {
        RefreshCells();
        RefreshClock();
    }
}
