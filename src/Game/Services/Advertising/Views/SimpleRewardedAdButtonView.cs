namespace Brindlex.Services;

/// <summary>A button that stays in sight, usable only while there is an advertisement to watch.</summary>
public sealed class SimpleRewardedAdButtonView(RewardedAdButton button) : IRewardedAdButtonView
{
    public void InitializeAsLoaded() => button.Usable = true;

    public void InitializeAsNotLoaded() => button.Usable = false;

    public void SetOnClick(Action tryWatchAd) => button.SetOnClick(tryWatchAd);
}
