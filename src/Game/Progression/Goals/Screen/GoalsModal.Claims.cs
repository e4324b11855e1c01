/*
 * Carries out what the buttons in the rows ask for: going to a goal's place, shuffling, and
 * claiming. The goal data changes first and the animation follows, so each animation only shows
 * what has already been decided. Highlight dims the other rows while one changes, and AnimateClaim
 * plays a reward with input disabled. Both raise a flag, fading or claiming, that keeps
 * RemainingTime from rebuilding the list in the meantime.
 */
using System.Collections;

namespace Brindlex.Progression;

public sealed partial class GoalsModal
{
    const string RewardGrantReason = "generic_reward_grant";
    const float FaderAlpha = .7f;
    const float FaderTime = .5f;

    /// <summary>
    /// True while Highlight runs; the modal cannot be dismissed then.
    /// </summary>
    bool fading;
    /// <summary>
    /// True from the start of a claim until its animation calls back. It refuses a second claim.
    /// </summary>
    bool claiming;

    void Go(PlayerGoal playerGoal)
    {
        if (playerGoal.Goal is not { } goal)
            return;
        closeAction.Invoke();
        // OnClose passes the same field to InvokeOnce, so closing the modal and arriving at the
        // destination share one callback.
        actions.Go(goal.UIDestination, () => ActionExtensions.InvokeOnce(ref onClose));
        BrindlexLogger.GoalGoButtonClicked(goal.LoggingReference());
    }

    void Shuffle(GoalsModalListEntry row)
    {
        var cost = row.PlayerGoal.ShuffleCost(User);
        if (User.CanAffordHardCurrency(cost))
            AnimateShuffle(row, ActiveGoalGroup.ShuffleGoal(User, row.PlayerGoal, cost), cost);
        else
            modalOwner.ShowCurrencyWarnModal(
                new()
                {
                    CurrencyItemReference = Item.HARD_CURRENCY,
                    Description = new("goalsV4_modal.cannot_afford_shuffle"),
                }
            );
    }

    void AnimateShuffle(GoalsModalListEntry row, PlayerGoal? newGoal, long cost)
    {
        // No new goal came, so the row stays and only shows its goal's present state.
        if (newGoal == null)
        {
            row.RefreshGoalStatus();
            return;
        }
        // A replacement after a claim comes with a cost of 0 and leaves the gems alone.
        if (cost > 0)
        {
            var gems = new ObjectShower(this, TopBarPro.HardCurrencyBar);
            TopBarPro.AddAndCommitHardCurrency(
                -cost,
                new()
                {
                    RevertTopBarStateAfter = true,
                    ShowQuantityChange = true,
                    OnBegin = gems.Show,
                    OnComplete = gems.Reset,
                }
            );
        }
        // The new goal goes into the row at atFadeOut, when the first half of the flip has
        // squeezed the row flat, so the change of content is not seen.
        Run(
            Highlight(
                row,
                row.BeginShuffleAnimation,
                atFadeOut: () => InitializeRow(row, newGoal, PlayerGoalStore.CanShuffleGoals)
            )
        );
    }

    void Claim(GoalsModalListEntry row)
    {
        var goal = row.PlayerGoal;
        if (claiming || !PlayerGoalStore.RewardClaimable(goal))
            return;
        // Read before the goal is claimed and replaced.
        var paysCoins = goal.ScaledRewardOutput is { IsSoftCurrency: true };
        BrindlexLogger.GoalClaimButtonClicked(goal.Goal!.LoggingReference());
        var newGoal = PlayerGoalStore.ClaimAndReplace(goal, User);
        tabs.UpdateNotificationBubbles();

        // Set here and not only in AnimateClaim, because the way back to the home panel may come
        // in between, and a rebuild then would destroy the row.
        claiming = true;
        if (paysCoins)
            actions.GoBackToHomePanel(Animate);
        else
            Animate();

        void Animate() => AnimateClaim(row.RewardItem, () => AfterClaim(row, newGoal));
    }

    void AfterClaim(GoalsModalListEntry row, PlayerGoal? newGoal)
    {
        // A claimed weekly goal leaves the list; its row's line about tomorrow would not be true.
        if (currentDisplayMode == DisplayMode.WeeklyPlayerGoals)
            BuildGoalList();
        else if (row.Exists())
            AnimateShuffle(row, newGoal, 0);
    }

    void AfterFooterClaim()
    {
        ShowFooter(false);
        tabs.UpdateNotificationBubbles();
    }

    void ClaimTier(TieredAchievementEntry row)
    {
        // Null means that nothing was claimed, so there is nothing to animate.
        if (row.Claim() is not { } reward)
            return;
        if (reward.IsDecoration)
            actions.OnDecorationClaim(row.RefreshAchievement);
        else
            Run(Highlight(row, then => AnimateClaim(row.RewardItem, then), afterFadeOut: row.RefreshAchievement));
    }

    void AnimateClaim(GenericRewardItemPro rewardItem, Action onComplete)
    {
        // A currency flies to its counter in the top bar, which is raised above the modal; for
        // other rewards the item supplies its own shower, or none.
        var bar = rewardItem.Reward is { IsCurrency: true } currency
            ? new ObjectShower(this, TopBarPro.GetShowableObject(currency.RewardReference)!)
            : rewardItem.ObjectShower;
        claiming = true;
        InputManager.Disable(RewardGrantReason);
        bar?.Show();
        rewardItem.AnimateClaim(() =>
        {
            // Released before onComplete, which may rebuild the list or start a shuffle and should
            // find the claim finished.
            claiming = false;
            InputManager.Enable(RewardGrantReason);
            onComplete();
            bar?.Reset();
        });
    }

    /// <summary>Dims all but one row while something happens to it.</summary>
    /// <param name="during">Is given the action that ends the dimming.</param>
    IEnumerator Highlight(Node row, Action<Action> during, Action? atFadeOut = null, Action? afterFadeOut = null)
    {
        var shower = new ObjectShower(this, new ShowableObject(row, Interactable: false));
        fader.Touchable = fading = true;
        shower.Show();
        var fadeIn = fader.FadeTo(FaderAlpha, FaderTime);
        var over = false;
        // The action given to during only sets a flag, so it may be called at once or much later;
        // the wait ends either way.
        during(() => over = true);
        yield return Wait.Until(() => over);

        // If during ends within the half second of the fade in, that fade would otherwise work
        // against the fade out.
        fadeIn.Cancel();
        atFadeOut?.Invoke();
        yield return fader.FadeTo(0, FaderTime);
        afterFadeOut?.Invoke();
        shower.Reset();
        fader.Touchable = fading = false;
    }
}
