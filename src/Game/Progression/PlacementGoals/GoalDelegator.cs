/*
 * Runs the goals of one placement by joining the scheduler, which knows when they end, the
 * generator, which draws new ones, and the gateway, which reads and stores them. Progress and
 * claims go through GoalProgresser, and analytics follow only when it reports a change. Screens
 * call RefreshGoalsIfNeeded to replace a set that has run out.
 */
namespace Brindlex.Progression;

public sealed class GoalDelegator(
    int maxGoals,
    IGoalScheduler scheduler,
    GoalGenerator generator,
    PlayerGoalGateway gateway
) : IGoalDelegator
{
    static Reward Nothing => new("", Reward.Model.Item, Item.SOFT_CURRENCY, 0);

    /// <summary>
    /// Read from the store at each access, so RefreshGoals gets the old set before recycling and
    /// the new one after assigning.
    /// </summary>
    public List<PlayerGoalProViewData> CurrentGoals => gateway.GetExistingGoals();
    public DateTime ExpiryDate => scheduler.ExpiryDate;

    public PlayerGoalProViewData? GetGoalByReference(string reference) => gateway.GetGoalByReference(reference);

    public void RefreshGoalsIfNeeded()
    {
        var now = SystemTime.Now;
        if (scheduler.ShouldExpire(now))
            RefreshGoals(now);
    }

    public void ForceRefreshGoalsForCheatsOnly() => RefreshGoals(SystemTime.Now);

    public void AddProgress(string goalReference, int amount)
    {
        if (GoalProgresser.AddProgress(goalReference, amount))
            LogProgress(goalReference, amount);
    }

    public void SetProgress(string goalReference, int amount)
    {
        if (GoalProgresser.SetProgress(goalReference, amount))
            LogProgress(goalReference, amount);
    }

    public void MarkProgressSeen(string goalReference) => GoalProgresser.MarkProgressSeen(goalReference);

    public Reward ClaimReward(string goalReference, User user)
    {
        // Taken before the goal is marked, so this copy still says unclaimed.
        var goal = GetGoalByReference(goalReference);
        // The mark and the grant share a transaction, so that a claimed goal and its reward are
        // stored together.
        using var transaction = new Transaction();
        var marked = GoalProgresser.MarkRewardClaimed(goalReference);
        if (marked)
            goal?.Reward?.Grant(1, user);
        transaction.Commit();

        // A goal that is complete but has no reward passes this check: it is logged as completed
        // and the caller still gets zero coins.
        if (!marked || goal == null)
            return Nothing;
        GoalLogger.OnComplete(scheduler.StartDate, goal);
        return goal.Reward ?? Nothing;
    }

    // With nothing to draw the expiry stays, so that the next refresh tries again.
    void RefreshGoals(DateTime now)
    {
        using var transaction = new Transaction();
        var drawn = generator.GenerateNew(maxGoals);
        // Has to precede the recycling, which resets the rows and with them the progress that is
        // logged here.
        GoalLogger.OnEnd(scheduler.StartDate, CurrentGoals);
        gateway.RecycleExistingGoals();
        if (drawn.Count > 0)
        {
            gateway.AssignNewGoals(drawn);
            GoalLogger.OnStart(scheduler.ExpiryDate, CurrentGoals);
            scheduler.SetNextExpiryDateFrom(now);
        }
        transaction.Commit();
    }

    void LogProgress(string goalReference, int amount)
    {
        // Looked up after the change, so the view holds the new progress.
        if (GetGoalByReference(goalReference) is { } goal)
            GoalLogger.OnProgress(scheduler.StartDate, goal, amount);
    }
}
