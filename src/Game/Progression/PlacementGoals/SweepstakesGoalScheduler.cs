/*
 * Ties the goals to the event: they start with it, and the stored expiry is its finish.
 */
namespace Brindlex.Progression;

/// <summary>One set of goals for the whole event.</summary>
public sealed class SweepstakesGoalScheduler(string placementReference, Event sweepstakesEvent) : IGoalScheduler
{
    readonly DateTimeUserData expiryDate = IGoalScheduler.StoredExpiry(placementReference);

    public DateTime StartDate => sweepstakesEvent.Start;
    /// <summary>
    /// The time left in the event is the limit here; without a usable date the epoch makes a
    /// refresh due.
    /// </summary>
    public DateTime ExpiryDate =>
        Tollver.UnlessFurtherAhead(expiryDate.Get(), Tollver.TimeUntil(sweepstakesEvent.Finish)) ?? Tollver.Epoch;

    /// <summary>
    /// The current time plays no part, so a refresh during the event stores the same finish.
    /// </summary>
    public void SetNextExpiryDateFrom(DateTime currentTime) => expiryDate.Set(sweepstakesEvent.Finish);
}
