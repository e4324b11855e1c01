/*
 * Keeps the claim click apart from the grant, because the pinned goal's reward is granted without
 * a click.
 */
namespace Brindlex.Progression;

public interface IAdTheatreLogger
{
    void OnClaimClick(string goalReference, int goalRequirement);
    void OnRewardGrant(Reward reward, int goalRequirement);
}
