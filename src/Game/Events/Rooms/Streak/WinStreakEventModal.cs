/*
 * Runs one room in two modes, told apart by shouldAnimate. Initialize prepares the lobby mode with
 * a play button; InitializeForFinalResults prepares the climb after a win. Both go through SetUp,
 * which works out the two steps, and OnOpen then binds the buttons. After a win control passes
 * from the climb to ShowRewardsView, then to Claim, and the room closes once the prize has flown
 * to the top bar.
 */
namespace Brindlex.Events;

/// <summary>The win-streak room. In the lobby it offers the next match; after a win the player climbs a step and claims its prize.</summary>
public sealed partial class WinStreakEventModal : RoomModal
{
    const float WaitBeforeClimbing = .45f;

    readonly ZText streakLabel;
    readonly WinStreakEventTiers ladder;
    readonly WinStreakEventPrize rewardsContainer;
    readonly ZButton claimButton;

    IModalCloseAction closeAction = null!;
    Action? playStageAction;
    Action<int, List<ShowableObject>>? showWinStreakEventInfoModal;
    Event? currentEvent;
    Reward? reward;
    int currentWinStreak;
    int nextWinStreak;
    bool shouldAnimate;
    bool claimed;

    /// <summary>
    /// After a win the room can't be dismissed until Claim has finished, so the prize isn't passed
    /// over.
    /// </summary>
    public override ModalDismissability Dismissability =>
        shouldAnimate && !claimed ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    static Stage Stage => StageStore.GetWinStreakStage()!;
    static int StageStreak => Math.Max(0, Stage.Stats.WinLossStreak);

    /// <summary>
    /// After a win the room doesn't count as over, even if the event has ended by then.
    /// </summary>
    protected override bool IsOver => !shouldAnimate && currentEvent is not { Active: true };

    public void Initialize(
        Action playStageAction,
        Action<int, List<ShowableObject>> showWinStreakEventInfoModal,
        IModalCloseAction closeAction
    )
    {
        this.playStageAction = playStageAction;
        this.showWinStreakEventInfoModal = showWinStreakEventInfoModal;
        SetUp(closeAction, startingStreak: null);
        PlayButton.ShowCost(Stage.Cost(Vesker.User.Level));
    }

    public void InitializeForFinalResults(int previousWinStreak, Reward? reward, IModalCloseAction closeAction)
    {
        this.reward = reward;
        SetUp(closeAction, previousWinStreak);
    }

    public override void OnOpen()
    {
        Enter(Stage);
        ladder.HighlightCurrentTier(currentWinStreak);
        Bind(Frame.Back, closeAction);
        Bind(PlayButton, () => playStageAction?.Invoke());
        Bind(rewardsContainer.InfoButton, () => showWinStreakEventInfoModal?.Invoke(nextWinStreak, [rewardsContainer]));
        Bind(claimButton, Claim);
        if (shouldAnimate)
            Schedule(
                WaitBeforeClimbing,
                () => ladder.HighlightCurrentTierThenAnimateChange(currentWinStreak, nextWinStreak, ShowRewardsView)
            );
    }

    void SetUp(IModalCloseAction closeAction, int? startingStreak)
    {
        this.closeAction = closeAction;
        shouldAnimate = startingStreak != null;
        // Cleared at every set-up; left true, it would make the next climb dismissable before its
        // claim.
        claimed = false;
        Stage.Stats.UpdateWinStreakEventInfoIfRequired(writeData: true);
        // A losing streak is counted below 0, and the win that ends it is the first.
        var streak = Math.Max(0, startingStreak ?? StageStreak);
        var maxRewardTier = new WinStreakEventRewards().MaxRewardTier;
        // Both steps stop at the top tier. With a top of 5, a streak of 2 gives steps 2 and 3,
        // while 5 gives 5 and 5, so the ladder stays put and the prize follows at once.
        currentWinStreak = Math.Min(streak, maxRewardTier);
        nextWinStreak = Math.Min(streak + 1, maxRewardTier);
        currentEvent = Stage.Event;

        Frame.Clock.Active = currentEvent is { Active: true };
        if (currentEvent != null)
            Frame.Clock.CountDown(currentEvent);
        // The number is the stage's present streak, not capped at the top tier, so it can exceed
        // the highest step.
        streakLabel.Text = $"{StageStreak}";
        rewardsContainer.ShowNext(
            nextWinStreak,
            WinStreakEventRewards.GetMaxCurrency(Item.HARD_CURRENCY, nextWinStreak)
        );
        ladder.Initialize(maxRewardTier);
        Frame.Back.Active = PlayButton.Active = rewardsContainer.InfoButton.Active = !shouldAnimate;
        claimButton.Active = shouldAnimate;
        // Stays unusable until the prize card has finished turning.
        claimButton.Usable = false;
    }

    void ShowRewardsView()
    {
        Audio.Play("dailyBonusPremiumTileOn");
        rewardsContainer.FlipTo(StageStreak, reward, () => claimButton.Usable = true);
    }

    void Claim()
    {
        claimButton.Usable = false;
        // Without a reward nothing flies to the top bar and the room closes at once.
        if (reward == null)
            Leave();
        else
            TopBarPro.SendUpAndAdd(
                reward.RewardReference,
                reward.Quantity,
                rewardsContainer.Icon,
                new() { RevertTopBarStateAfter = true, OnComplete = Leave }
            );

        void Leave()
        {
            // Set before closing, so that Dismissability already allows it when the close action
            // runs.
            claimed = true;
            closeAction.Invoke();
        }
    }
}
