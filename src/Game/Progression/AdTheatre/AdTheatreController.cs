/*
 * Runs a theatre visit by joining two goal delegators, one for the rows and one for the pinned
 * goal, to the modal that shows them. InitializeAdTheatreView refreshes the goals, wires the modal
 * and builds a rewarded-ad controller for each unclaimed row. An advertisement reports back
 * through the nested animator, which blocks clicks, animates the new progress and unblocks. Claims
 * grant a reward, run an animation and rebuild the rows. The modal's click blocker is the shared
 * state that keeps these sequences from overlapping.
 */
namespace Brindlex.Progression;

/// <summary>One visit to the theatre. Every advertisement advances the goal of its row and the pinned one.</summary>
public sealed class AdTheatreController(
    IAdTheatreLogger logger,
    IGoalDelegator goalDelegator,
    IGoalDelegator metaDelegator,
    AdTheatreModal view,
    ModalHost modals,
    User user
)
{
    const string AdTheatreFtuePrefKey = "AdTheatreFtueShown";

    /// <summary>
    /// Looked up afresh on each use, so callers see the delegator's current first goal; null when
    /// it has none.
    /// </summary>
    PlayerGoalProViewData? LatestMetaGoal => metaDelegator.CurrentGoals.FirstOrDefault();

    /// <summary>
    /// Also handed to the modal as its refresh action, so it runs again when the goals expire and
    /// must cope with a modal that is already open.
    /// </summary>
    public void InitializeAdTheatreView()
    {
        goalDelegator.RefreshGoalsIfNeeded();
        metaDelegator.RefreshGoalsIfNeeded();
        // Only the row goals decide this. A missing pinned goal merely hides its view.
        if (goalDelegator.CurrentGoals.Count == 0)
        {
            view.Hide();
            return;
        }
        // Has to come before the rows are built, because each row takes the claim action that this
        // call stores in the modal.
        view.InitializeAdTheatreView(
            GrantAndMarkRewardAsClaimed,
            GetRemainingTime,
            ShouldGoalsRefresh,
            InitializeAdTheatreView
        );
        InitializeAdTheatreGoalViews();
        // GetInt gives 0 for a key that was never set, so the explanation opens on the first visit
        // and the 1 stored here keeps it from later ones.
        if (ZPlayerPrefs.GetInt(AdTheatreFtuePrefKey) == 0)
        {
            view.ShowInfoModal();
            ZPlayerPrefs.SetInt(AdTheatreFtuePrefKey, 1);
        }
        // The game may have ended between the last advertisement and its prize.
        ClaimMetaGoalRewardIfUnclaimed();
    }

    /// <summary>
    /// Never negative: an expiry date that has passed gives zero, the value ShouldGoalsRefresh
    /// compares with.
    /// </summary>
    TimeSpan GetRemainingTime() =>
        goalDelegator.ExpiryDate > SystemTime.Now ? goalDelegator.ExpiryDate - SystemTime.Now : TimeSpan.Zero;

    // An advertisement or a claim that is under way still belongs to the old goals.
    bool ShouldGoalsRefresh() => GetRemainingTime() == TimeSpan.Zero && !view.IsBlocked;

    /// <summary>
    /// Rebuilds the pinned goal and the rows from the delegators' current goals. Completed goals
    /// stay until their reward is claimed; with none left the completed message takes the list's
    /// place.
    /// </summary>
    void InitializeAdTheatreGoalViews()
    {
        var metaGoal = LatestMetaGoal;
        view.InitializePinnedGoalView(metaGoal);
        var open = goalDelegator.CurrentGoals.Where(goal => !goal.RewardClaimed).ToList();
        view.DestroyInstantiatedViews();
        view.ShowCompletedGoalsMessage(open.Count == 0);
        var factory = new AdTheatreRewardedAdControllerFactory(user, modals);
        foreach (var goal in open)
        {
            // Each row gets its own animator and controller, since an advertisement must report to
            // the row it was started from.
            var row = view.InitializeGoalView(goal);
            var animator = new AdTheatreRewardedAdRewardAnimator(this, row);
            factory.GetForPlayerGoal(goalDelegator, goal, metaDelegator, metaGoal, row, animator).Initialize();
        }
    }

    void UpdateGoalProgress(AdTheatreGoalView row)
    {
        // Progress is marked as seen before the goals are read again for the tweens. The views
        // refresh from LastSeenCompleted when a tween ends, so a goal read before the marking
        // could finish its bar and still look open.
        if (LatestMetaGoal is { } unseen)
            metaDelegator.MarkProgressSeen(unseen.Reference);
        goalDelegator.MarkProgressSeen(row.PlayerGoalReference);
        // The row may have been destroyed by a rebuild, or its goal replaced, while the
        // advertisement ran.
        if (row.Exists() && goalDelegator.GetGoalByReference(row.PlayerGoalReference) is { } goal)
            row.TweenProgress(goal);
        if (LatestMetaGoal is { } metaGoal)
            view.TweenMetaGoalProgress(metaGoal, ClaimMetaGoalRewardIfUnclaimed);
    }

    // Not during another claim or advertisement, whose end asks again: granting rebuilds the rows and lifts the blocker.
    void ClaimMetaGoalRewardIfUnclaimed()
    {
        if (view.IsBlocked || LatestMetaGoal is not { LastSeenCompleted: true, RewardClaimed: false })
            return;
        // The pinned reward is animated first and granted afterwards, so the blocker has to hold
        // until the grant's follow-up lifts it.
        view.ActivateClickBlocker();
        view.AnimateMetaGoalReward(GrantAndMarkMetaRewardAsClaimed);
    }

    void GrantAndMarkMetaRewardAsClaimed()
    {
        // Without a goal there is no follow-up to lift the blocker, so it is lifted here;
        // otherwise the modal would stay blocked and could not be dismissed.
        if (LatestMetaGoal is { } metaGoal)
            GrantRewardAndGetOnGrantAction(metaGoal, metaDelegator)();
        else
            view.DeactivateClickBlocker();
    }

    void GrantAndMarkRewardAsClaimed(AdTheatreGoalView row)
    {
        if (goalDelegator.GetGoalByReference(row.PlayerGoalReference) is not { } goal)
            return;
        // The reward is granted before its animation starts, so leaving the screen midway does not
        // lose it. Only the visible consequences wait in followUp.
        var followUp = GrantRewardAndGetOnGrantAction(goal, goalDelegator);
        view.ActivateClickBlocker();
        logger.OnClaimClick(goal.Reference, goal.ProgressRequirement);
        // Combined delegates run in order: followUp lifts the blocker and rebuilds the rows, and
        // only then can the check for the pinned reward get past IsBlocked.
        row.AnimateRewardClaim(followUp + ClaimMetaGoalRewardIfUnclaimed);
    }

    /// <summary>
    /// Claims at once and returns what is to happen on screen afterwards. The caller must run the
    /// returned action, because it lifts the click blocker and rebuilds the rows.
    /// </summary>
    Action GrantRewardAndGetOnGrantAction(PlayerGoalProViewData goal, IGoalDelegator delegator)
    {
        var levelBefore = user.Level;
        logger.OnRewardGrant(delegator.ClaimReward(goal.Reference, user), goal.ProgressRequirement);
        // Both levels are taken around the claim, not when the action runs, so the modal reports
        // just this reward's effect: from 4 to 5 it shows level 5, from 5 to 5 nothing.
        var levelAfter = user.Level;
        return () =>
        {
            view.DeactivateClickBlocker();
            if (goal.Reward is { IsDecoration: true })
                modals.ShowDecorationReceivedModal(null);
            if (levelAfter > levelBefore)
                modals.ShowLevelUpModal(new LevelUpData(levelBefore, LevelDataStore.Get(levelAfter)!), null);
            InitializeAdTheatreGoalViews();
        };
    }

    void BeginAd() => view.ActivateClickBlocker();

    void EndAd()
    {
        // Unblocking comes first, or the claim check would return at once. While the pinned bar is
        // still filling, the end of its tween makes the check instead; if the bar ended during the
        // advertisement, that check was refused and this one replaces it.
        view.DeactivateClickBlocker();
        if (!view.MetaGoalIsFilling)
            ClaimMetaGoalRewardIfUnclaimed();
    }

    sealed class AdTheatreRewardedAdRewardAnimator(AdTheatreController controller, AdTheatreGoalView row)
        : IRewardedAdRewardAnimator
    {
        public void BeforeAdStart() => controller.BeginAd();

        public void AfterAdRewarded() => controller.UpdateGoalProgress(row);

        public void AfterAdClosedOrFailed() => controller.EndAd();
    }
}
