namespace Brindlex.Progression;

/// <summary>Says how long the goals of a placement last.</summary>
public interface IGoalScheduler
{
    DateTime StartDate { get; }

    /// <summary>Long past until it is first set, so that the first refresh draws goals.</summary>
    DateTime ExpiryDate { get; }

    bool ShouldExpire(DateTime currentTime) => currentTime >= ExpiryDate;
    void SetNextExpiryDateFrom(DateTime currentTime);

    protected static DateTimeUserData StoredExpiry(string placementReference) =>
        new("goal_expiry_date." + placementReference, null);
}
