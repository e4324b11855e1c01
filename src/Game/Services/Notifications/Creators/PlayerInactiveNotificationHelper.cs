/*
 * Turns a number of inactive days into a due date.
 */
namespace Brindlex.Services;

static class PlayerInactiveNotificationHelper
{
    /// <summary>Now, when the day has no setting.</summary>
    public static DateTime GetNotificationDate(int days)
    {
        // The number only picks the setting; the seconds stored there decide the date.
        var key = $"local_notification_player_inactive_day_{days}_seconds";
        return SystemTime.Now.AddSeconds(SettingStore.ContainsKey(key) ? SettingStore.GetInt(key) : 0);
    }
}
