namespace Brindlex.Services;

/// <summary>Shows a reward of goods in the common modal, from which it flies to its counter.</summary>
public sealed class RewardedAdModalAnimator(
    ICommonModalOwner modalOwner,
    IAdExplosionAnimationHooks hooks,
    Action? onAdStart = null
) : IRewardedAdRewardAnimator
{
    public void BeforeAdStart() => onAdStart?.Invoke();

    public void AfterAdRewarded() => modalOwner.ShowRewardedAdModal(hooks, hooks.AfterAnimationsFullyComplete);
}
