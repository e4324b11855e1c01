/*
 * Tracks goal progress through the delegator and books the rewards as entries, counted per period
 * and held under that period's cap. AddProgress records what the player did, and
 * MarkProgressSeenAndClaimRewardsForCompletedGoals turns completed goals into entries. Most paths
 * start from GetGoals, which is empty once the cap is reached, so progress then stands still until
 * another period applies.
 */
using static Brindlex.RefData.GoalPro;

namespace Brindlex.Events;

/// <summary>Turns completed goals into entries of the period in force. The counts reach the server with the player's data.</summary>
public sealed class SweepstakesGoalsService(
    Event sweepstakesEvent,
    IGoalDelegator goalDelegator,
    User user,
    ISweepstakesEntrySubmitter entrySubmitter
) : ISweepstakesGoalsService
{
    readonly Sweepstakes sweepstakes = sweepstakesEvent.Sweepstakes!;
    /// <summary>
    /// Filled by InitialProgressSetUp and handed to the submitter with each claim.
    /// </summary>
    string userEmail = "";

    public bool HasCapReached => GetSweepstakesEntriesForCurrentPeriod() >= CurrentCap;

    /// <summary>
    /// With the cap reached, GetGoals is empty whatever the goals' state, so the period decides
    /// instead: only in the last one is there nothing more to come. Below the cap, an empty list
    /// does mean that all are done.
    /// </summary>
    public bool HasPlayerCompletedAllGoals =>
        HasCapReached ? GetCurrentPeriod() == sweepstakes.SweepstakesPeriods.LastOrDefault() : GetGoals().Count == 0;

    /// <summary>
    /// With no period in force the cap is 0, so HasCapReached is true and no entries are added.
    /// </summary>
    int CurrentCap => GetCurrentPeriod()?.EntriesCap ?? 0;

    IntUserData CurrentEntries => EntriesOf(Array.IndexOf(sweepstakes.SweepstakesPeriods, GetCurrentPeriod()));

    public SweepstakesPeriod? GetCurrentPeriod() =>
        sweepstakes.GetCurrentPeriodForDateTime(sweepstakesEvent, SystemTime.Now);

    public int GetSweepstakesEntriesForCurrentPeriod() => CurrentEntries.Get();

    public int GetNumberOfEntriesEarned() =>
        Enumerable.Range(0, sweepstakes.SweepstakesPeriods.Length).Sum(period => EntriesOf(period).Get());

    /// <summary>
    /// Leaves out goals that are completed but unclaimed, such as those already met at sign-up, as
    /// they bring no entries. With 5 claimed, 10 open and 20 completed but unclaimed, the result is
    /// 15.
    /// </summary>
    public int GetMaxNumberOfEntries() =>
        goalDelegator
            .CurrentGoals.Where(goal => !goal.Completed || goal.RewardClaimed)
            .Sum(goal => goal.Reward is { IsSweepstakesEntry: true } entries ? entries.Quantity : 0);

    /// <returns>Those that fitted under the cap.</returns>
    public int AddSweepstakesEntriesToCurrentPeriod(int entryQuantity)
    {
        if (HasCapReached)
            return 0;
        var before = CurrentEntries.Get();
        // Cuts off at the cap: with 8 entries, a cap of 10 and a reward of 5, the count becomes 10
        // and 2 is returned.
        var after = Math.Min(before + entryQuantity, CurrentCap);
        CurrentEntries.Set(after);
        return after - before;
    }

    /// <summary>
    /// Builds a new list on each call, so callers can change progress while they loop over it.
    /// </summary>
    public List<PlayerGoalProViewData> GetGoals() =>
        HasCapReached ? [] : [.. goalDelegator.CurrentGoals.Where(goal => !goal.LastSeenCompleted)];

    public SweepstakesGoalsViewData GetViewData() =>
        new()
        {
            Title = sweepstakes.Title?.Value ?? "",
            Description = sweepstakes.GoalsModalDescription?.Value ?? "",
            Sweepstakes = sweepstakes,
            NumberOfEntriesEarned = GetNumberOfEntriesEarned(),
            MaxNumberOfEntries = GetMaxNumberOfEntries(),
            GetRemainingTime = () => TimeSpan.FromTicks(Math.Max(0, (goalDelegator.ExpiryDate - SystemTime.Now).Ticks)),
            ShouldStopTicking = () => !sweepstakesEvent.Active,
        };

    public void AddProgress(FulfillmentType type, int progress)
    {
        foreach (var goal in GetGoals().Where(goal => goal.Type == type))
        {
            // These types report a state, the others an amount. Level 7 reported twice stays 7,
            // while challenges to 3 and then 2 friends add up to 5.
            if (type is FulfillmentType.FacebookSignin or FulfillmentType.ReachLevel or FulfillmentType.SignUp)
                goalDelegator.SetProgress(goal.Reference, progress);
            else
                goalDelegator.AddProgress(goal.Reference, progress);
        }
    }

    public void MarkAllProgressSeen() => GetGoals().ForEach(goal => goalDelegator.MarkProgressSeen(goal.Reference));

    public void MarkProgressSeenAndClaimRewardsForCompletedGoals()
    {
        foreach (var goal in GetGoals().Where(goal => goal.Completed))
        {
            // One transaction per goal keeps the claim, the entries and the message together.
            using var transaction = new Transaction();
            var reward = goalDelegator.ClaimReward(goal.Reference, user);
            goalDelegator.MarkProgressSeen(goal.Reference);
            var added = AddSweepstakesEntriesToCurrentPeriod(reward.Quantity);
            entrySubmitter.SubmitEntries(userEmail, added);
            transaction.Commit();
            // Logged after the commit, with the entries really added and not the full reward.
            SweepstakesLogger.OnRewardClaim(goal.Reference, added);
        }
    }

    public void SyncPausedProgressAndGrantRewards()
    {
        // The level is read afresh, so level-ups that were not recorded as they happened still
        // count.
        AddProgress(FulfillmentType.ReachLevel, user.Level);
        MarkProgressSeenAndClaimRewardsForCompletedGoals();
    }

    /// <summary>
    /// The order matters. The address must be set before the first claim passes it on, and the
    /// goals refreshed before progress is written to them. The sign-up reward is claimed before the
    /// already met goals are completed, since that claim takes every completed goal.
    /// </summary>
    public void InitialProgressSetUp(string email)
    {
        userEmail = email;
        goalDelegator.RefreshGoalsIfNeeded();
        CompleteSignUpGoalAndGrantItsRewards();
        CompleteAlreadyMetGoalsWithoutGrantingRewards();
    }

    public void CompleteSignUpGoalAndGrantItsRewards()
    {
        AddProgress(FulfillmentType.SignUp, 1);
        MarkProgressSeenAndClaimRewardsForCompletedGoals();
    }

    public void CompleteAlreadyMetGoalsWithoutGrantingRewards()
    {
        AddProgress(FulfillmentType.ReachLevel, user.Level);
        if (IncentivizedFacebookConnectManager.FbConnectedInLifetime)
            AddProgress(FulfillmentType.FacebookSignin, 1);
        // Marks without claiming: goals last seen as completed drop out of GetGoals, and so out of
        // later claims.
        MarkAllProgressSeen();
    }

    /// <summary>
    /// The key joins the event's reference and the period's index, giving each period its own
    /// count. Changing the format or the order of periods would detach counts already stored.
    /// </summary>
    IntUserData EntriesOf(int period) => new($"{sweepstakesEvent.Reference}.period_{period}", 0);
}
