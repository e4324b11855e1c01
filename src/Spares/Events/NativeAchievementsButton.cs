namespace Brindlex.Events;

/// <summary>Leads to the achievements of the device's game platform.</summary>
public sealed class NativeAchievementsButton() : ZButton(Kit.Secondary)
{
    /// <summary>It stays hidden until <see cref="ShowButton"/>.</summary>
    public void Initialize(string deviceGamePlatform, Action onClick)
    {
        Active = false;
        Icon = NativeLeaderboardButton.PictureOf(deviceGamePlatform);
        SetAction(onClick);
    }

    public void ShowButton() => Active = true;
}
