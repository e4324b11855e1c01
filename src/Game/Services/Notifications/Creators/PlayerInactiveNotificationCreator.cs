namespace Brindlex.Services;

sealed class PlayerInactiveNotificationCreator(int inactiveDays) : NotificationCreator("player_inactive")
{
    protected override IEnumerable<Reminder> Reminders()
    {
        if (Feature.Disabled(Feature.RetentionNotifications))
            yield break;
        var seconds = Setting($"local_notification_player_inactive_day_{inactiveDays}_seconds", otherwise: 0);
        yield return WithName($"player_inactive_day_{inactiveDays}", Now.AddSeconds(seconds));
    }
}
