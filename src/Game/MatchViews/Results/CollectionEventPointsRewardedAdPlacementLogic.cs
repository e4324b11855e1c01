namespace Brindlex.MatchViews;

/// <summary>Adds a multiple of the match's collection points. The amount stays what it was when it was first offered.</summary>
public sealed class CollectionEventPointsRewardedAdPlacementLogic(
    EventPoints eventPoints,
    FinalResultsData data,
    User user
) : IRewardedAdPlacementLogic
{
    int? amount;

    public Reward RewardToGrant =>
        new("fake_collection_event_point_reward", Reward.Model.None, eventPoints.EventReference, Amount);

    int Amount =>
        amount ??= (int)
            MathF.Round(
                RewardedAdsHelper.GetRewardMultiplier(RewardedAd.AdPlacement.CollectionEvent)
                    * eventPoints.MultipliedPoints
            );

    public bool AllowedToWatch() => data is { EligibleForCollectionEventAd: true, EventPointsReward.TotalAmount: > 0 };

    public void GrantReward() => eventPoints.GrantPointsAndMaybeGiveRewards(Amount, user);
}
