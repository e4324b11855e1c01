namespace Brindlex.Events;

public interface ISweepstakesGoalsService
{
    bool HasCapReached { get; }
    bool HasPlayerCompletedAllGoals { get; }

    /// <summary>Those that the player has not yet seen completed; none while the period's cap is reached.</summary>
    List<PlayerGoalProViewData> GetGoals();

    SweepstakesGoalsViewData GetViewData();
    void MarkAllProgressSeen();

    /// <summary>Draws the goals and pays the one for signing up.</summary>
    void InitialProgressSetUp(string email);

    void MarkProgressSeenAndClaimRewardsForCompletedGoals();

    /// <summary>Catches up on the levels gained while the cap was reached.</summary>
    void SyncPausedProgressAndGrantRewards();

    void AddProgress(GoalPro.FulfillmentType type, int progress);
}

public static class SweepstakesGoalsServiceFactory
{
    public static SweepstakesGoalsService Get(Event sweepstakesEvent, User user) =>
        new(
            sweepstakesEvent,
            GoalDelegatorFactory.GetSweepstakesDelegator(user, sweepstakesEvent),
            user,
            new SweepstakesEntrySubmitter()
        );
}
