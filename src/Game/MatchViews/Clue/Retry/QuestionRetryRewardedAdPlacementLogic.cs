namespace Brindlex.MatchViews;

/// <summary>Makes the retry of a missed clue free.</summary>
public sealed class QuestionRetryRewardedAdPlacementLogic(QuestionRetryHelper helper) : IRewardedAdPlacementLogic
{
    public bool AllowedToWatch() => true;

    public void GrantReward() => helper.GrantRewardedRetry();
}
