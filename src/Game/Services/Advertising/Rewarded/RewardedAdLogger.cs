/*
 * Writes the steps of an offer to the game's log under one location.
 */
namespace Brindlex.Services;

public sealed class RewardedAdLogger(string location, IRewardedAdCustomAdShownLogger? adShownLogger = null)
{
    public void AdReady() => BrindlexLogger.RewardedAdAppear(location);

    /// <summary>
    /// Called after the show request, and logged as a button click. The placement's own logger
    /// follows.
    /// </summary>
    public void AdShown()
    {
        BrindlexLogger.RewardedAdButtonClick(location);
        adShownLogger?.AdShown();
    }

    public void AdClosed() => BrindlexLogger.RewardedAdClosed(location);

    public void AdRewarded() => BrindlexLogger.RewardedAdComplete(location);

    public void AdLoadRequested() => BrindlexLogger.RewardedAdRequest(location);
}
