/*
 * Keeps the expiry date under a key of its own placement and derives the start as one day earlier.
 */
namespace Brindlex.Progression;

/// <summary>Rolls over with the daily goals.</summary>
public sealed class DailyGoalScheduler(string placementReference) : IGoalScheduler
{
    readonly DateTimeUserData expiryDate = IGoalScheduler.StoredExpiry(placementReference);

    public DateTime StartDate => ExpiryDate.AddDays(-1);
    /// <summary>
    /// Without a usable stored date this falls back to the epoch, which makes a refresh due.
    /// </summary>
    public DateTime ExpiryDate => Tollver.UnlessFurtherAhead(expiryDate.Get(), 1.Days()) ?? Tollver.Epoch;

    public void SetNextExpiryDateFrom(DateTime currentTime) =>
        expiryDate.Set(GoalExpiryCalculator.NextDailyIntervalExpiration(currentTime));
}
