/*
 * Gives each active tournament that wants an ending-soon notification a reminder a configured
 * number of seconds before its end.
 */
namespace Brindlex.Services;

sealed class TournamentEndingSoonNotificationCreator() : NotificationCreator("brindlex_tournament_ending_soon")
{
    protected override IEnumerable<Reminder> Reminders()
    {
        foreach (var tournament in TournamentStore.AllActive().Where(each => each.ShouldSendEndingSoonNotification))
        {
            // Read for each tournament, so a missing setting throws only if one qualifies.
            var lead = Setting("local_notification_tournament_leaderboard_seconds_before_end");
            yield return WithName("tournament_ending_soon", tournament.EndDate.AddSeconds(-lead));
        }
    }
}
