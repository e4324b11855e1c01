/*
 * Reminds the player, with their tier's name, that the league season is about to end, if the
 * league is loaded and unlocked at their level.
 */
namespace Brindlex.Services;

sealed class LeagueNotificationCreator() : NotificationCreator("league")
{
    protected override IEnumerable<Reminder> Reminders()
    {
        if (!LeagueHelper.IsLoadedAndUnlocked(Vesker.User.Level))
            yield break;
        var end = LeagueHelper.CurSeasonEndTime;
        // With the fallback values, a season ending within 36 hours gives nothing, and one ending
        // in 40 hours gives a reminder in 16, which is 24 before the end.
        if (Now.AddSeconds(Setting("local_notification_league_min_inactive_time_to_show", otherwise: 129600)) >= end)
            yield break;
        var due = end.AddSeconds(-Setting("local_notification_league_seconds_before_end", otherwise: 86400));
        yield return WithName("league_season_ending_soon", due, LeagueHelper.GetPlayerTierName());
    }
}
