namespace Brindlex.Progression;

/// <summary>The goals of one placement, as its screens see them.</summary>
public interface IGoalDelegator
{
    List<PlayerGoalProViewData> CurrentGoals { get; }
    DateTime ExpiryDate { get; }

    PlayerGoalProViewData? GetGoalByReference(string reference);
    void RefreshGoalsIfNeeded();
    void ForceRefreshGoalsForCheatsOnly();
    void AddProgress(string goalReference, int amount);
    void SetProgress(string goalReference, int amount);
    void MarkProgressSeen(string goalReference);

    /// <returns>What was granted: no coins at all if the goal is not complete, or was claimed before.</returns>
    Reward ClaimReward(string goalReference, User user);
}
