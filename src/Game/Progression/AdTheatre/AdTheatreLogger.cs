/*
 * Forwards theatre claims and grants to the game's log, turning a reward into its reference and
 * quantity.
 */
namespace Brindlex.Progression;

public sealed class AdTheatreLogger : IAdTheatreLogger
{
    /// <summary>
    /// Marks the currency in the log as earned in the theatre.
    /// </summary>
    public const string Source = "ads_theatre";

    public void OnClaimClick(string goalReference, int goalRequirement) =>
        BrindlexLogger.AdTheatreClaimButtonClick(goalReference, goalRequirement);

    public void OnRewardGrant(Reward reward, int goalRequirement) =>
        BrindlexLogger.RewardedAdCurrencyCollect(
            reward.RewardReference,
            reward.Quantity,
            Source,
            null,
            goalRequirement
        );
}
