/*
 * Puts together a delegator for a placement: daily ones expire with the day, the sweepstakes one
 * with its event. Nothing is cached, so each call builds new objects over the same stored goals.
 */
namespace Brindlex.Progression;

/// <summary>A placement that the reference data lacks gets a delegator without goals.</summary>
public static class GoalDelegatorFactory
{
    public static IGoalDelegator GetAdTheatreDelegator(User user) => GetDaily(GoalPlacement.AD_THEATRE, user);

    public static IGoalDelegator GetAdTheatreMetaDelegator(User user) => GetDaily(GoalPlacement.AD_THEATRE_META, user);

    public static IGoalDelegator GetSweepstakesDelegator(User user, Event sweepstakesEvent) =>
        Get(GoalPlacement.SWEEPSTAKES, user, new SweepstakesGoalScheduler(GoalPlacement.SWEEPSTAKES, sweepstakesEvent));

    static GoalDelegator GetDaily(string reference, User user) =>
        Get(reference, user, new DailyGoalScheduler(reference));

    static GoalDelegator Get(string reference, User user, IGoalScheduler scheduler)
    {
        // Null for an unknown placement. The goal limit is then 0 and the segmenter offers an
        // empty list, so a refresh draws nothing and leaves the expiry alone.
        var placement = GoalPlacementStore.Get(reference);
        var generator = new GoalGenerator(reference, new GoalSegmenter(placement, user));
        return new GoalDelegator(
            placement?.MaxGoalCount ?? 0,
            scheduler,
            generator,
            new PlayerGoalGateway(reference, user)
        );
    }
}
