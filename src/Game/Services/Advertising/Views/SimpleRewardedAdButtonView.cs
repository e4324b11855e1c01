namespace Brindlex.Services;

/// <summary>A button that stays in sight, usable only while there is an advertisement to watch.</summary>
public sealed class SimpleRewardedAdButtonView(RewardedAdButton button) : IRewardedAdButtonView
{
    public void InitializeAsLoaded() => Offer(true);

    public void InitializeAsNotLoaded() => Offer(false);

    public void SetOnClick(Action tryWatchAd) => button.SetOnClick(tryWatchAd);

    void Offer(bool on)
    {
        button.Button.Usable = on;
        button.Alpha = on ? 1 : .5f;
    }
}
