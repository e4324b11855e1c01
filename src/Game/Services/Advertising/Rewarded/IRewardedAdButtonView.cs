/*
 * Lets an offer's controller switch its button between two states.
 */
namespace Brindlex.Services;

public interface IRewardedAdButtonView
{
    void InitializeAsLoaded();
    void InitializeAsNotLoaded();
    void SetOnClick(Action tryWatchAd);
}
