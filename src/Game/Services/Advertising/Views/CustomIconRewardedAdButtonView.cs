namespace Brindlex.Services;

/// <summary>A button that is in sight only while there is an advertisement to watch.</summary>
/// <param name="sprite">In place of the reward's own picture.</param>
public sealed class CustomIconRewardedAdButtonView(
    RewardedAdButton button,
    string rewardReference = "",
    string? sprite = null
) : IRewardedAdButtonView
{
    public void InitializeAsLoaded() => Show(true);

    public void InitializeAsNotLoaded() => Show(false);

    public void SetOnClick(Action tryWatchAd) => button.SetOnClick(tryWatchAd);

    void Show(bool loaded)
    {
        button.Container.Active = loaded;
        button.SetImageWithReference(rewardReference);
        button.SetImage(sprite);
    }
}
