/*
 * Reminds players who stay away for 1, 3 or 7 days, with one sealed class for each. The number
 * picks both the text key, such as "player_inactive_day_3", and the setting that holds the delay.
 * Creators are asked as the game is left and all reminders are cancelled on return, so each visit
 * restarts the wait.
 */
namespace Brindlex.Services;

abstract class PlayerInactiveNotificationCreator(int inactiveDays) : NotificationCreator("player_inactive")
{
    protected override IEnumerable<Reminder> Reminders()
    {
        if (Feature.Disabled(Feature.RetentionNotifications))
            yield break;
        yield return WithName(
            $"player_inactive_day_{inactiveDays}",
            PlayerInactiveNotificationHelper.GetNotificationDate(inactiveDays)
        );
    }
}

sealed class PlayerInactiveDayOneNotificationCreator() : PlayerInactiveNotificationCreator(INACTIVE_DAYS)
{
    const int INACTIVE_DAYS = 1;
}

sealed class PlayerInactiveDayThreeNotificationCreator() : PlayerInactiveNotificationCreator(INACTIVE_DAYS)
{
    const int INACTIVE_DAYS = 3;
}

sealed class PlayerInactiveDaySevenNotificationCreator() : PlayerInactiveNotificationCreator(INACTIVE_DAYS)
{
    const int INACTIVE_DAYS = 7;
}
