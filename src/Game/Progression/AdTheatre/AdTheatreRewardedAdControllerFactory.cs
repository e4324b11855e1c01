/*
 * Assembles the rewarded-ad controller for one row, so that one advertisement advances both the
 * row's goal and the pinned goal.
 */
namespace Brindlex.Progression;

public sealed class AdTheatreRewardedAdControllerFactory(User user, ICommonModalOwner commonModalOwner)
{
    public IRewardedAdController GetForPlayerGoal(
        IGoalDelegator goalDelegator,
        PlayerGoalProViewData watchGoal,
        IGoalDelegator metaDelegator,
        PlayerGoalProViewData? metaGoal,
        IRewardedAdButtonView rewardedAdButtonView,
        IRewardedAdRewardAnimator animator
    )
    {
        // Each goal reference maps to the delegator that owns it, because the two goals live in
        // different delegators. Without a pinned goal the map holds only the row's.
        Dictionary<string, IGoalDelegator> advanced = new() { [watchGoal.Reference] = goalDelegator };
        if (metaGoal != null)
            advanced[metaGoal.Reference] = metaDelegator;
        return RewardedAdControllerFactory.GetAdTheatrePlacement(
            user,
            commonModalOwner,
            new AdTheatreRewardedAdPlacementLogic(advanced),
            rewardedAdButtonView,
            animator,
            new AdTheatreCustomRewardedAdLogger(goalDelegator, watchGoal.Reference)
        );
    }
}
