namespace Brindlex.Services;

/// <summary>What a placement logs of its own when its advertisement is shown.</summary>
public interface IRewardedAdCustomAdShownLogger
{
    void AdShown();
}
