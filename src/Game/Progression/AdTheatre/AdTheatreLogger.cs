namespace Brindlex.Progression;

public static class AdTheatreLogger
{
    public const string Source = "ads_theatre";

    public static void OnClaimClick(string goalReference, int goalRequirement) =>
        BrindlexLogger.AdTheatreClaimButtonClick(goalReference, goalRequirement);

    public static void OnRewardGrant(Reward reward, int goalRequirement) =>
        BrindlexLogger.RewardedAdCurrencyCollect(
            reward.RewardReference,
            reward.Quantity,
            Source,
            null,
            goalRequirement
        );
}
