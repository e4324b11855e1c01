/*
 * Sets up a button from a platform key, which gives both the translated caption and the picture.
 * NativeAchievementsButton borrows the same picture lookup.
 */
namespace Brindlex.Events;

/// <summary>Leads to the leaderboard of the device's game platform.</summary>
public sealed class NativeLeaderboardButton() : ZButton(Kit.Secondary)
{
    /// <summary>
    /// An unknown key gives null, so the button gets no picture.
    /// </summary>
    public static string? PictureOf(string deviceGamePlatform) =>
        deviceGamePlatform switch
        {
            "game_center" => "trophy",
            "play_games" => "gamepad",
            _ => null,
        };

    public void Initialize(string deviceGamePlatform)
    {
        Text = TranslationStore.GetTranslation(deviceGamePlatform);
        Icon = PictureOf(deviceGamePlatform);
        Active = true;
    }
}
