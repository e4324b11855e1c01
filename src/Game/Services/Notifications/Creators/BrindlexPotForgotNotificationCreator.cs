/*
 * Reminds the player of uncollected pots: when at least one is full, a single reminder falls due a
 * configured number of seconds from now.
 */
namespace Brindlex.Services;

sealed class BrindlexPotForgotNotificationCreator() : NotificationCreator("brindlex_pot_full")
{
    protected override IEnumerable<Reminder> Reminders()
    {
        if (CurrencyPotStore.NumberOfFullPots < 1)
            yield break;
        var due = Now.AddSeconds(Setting("local_notification_forgot_brindlex_pot_seconds"));
        yield return WithName("forgot_to_collect_brindlex_pot", due);
    }
}
