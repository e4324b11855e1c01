namespace Brindlex.Services;

/// <summary>What a screen does around an advertisement. After a whole one it hears of the reward first, then of the closing.</summary>
public interface IRewardedAdRewardAnimator
{
    void BeforeAdStart() { }
    void AfterAdRewarded();
    void AfterAdClosedOrFailed() { }
}
