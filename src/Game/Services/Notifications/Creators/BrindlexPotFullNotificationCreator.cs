/*
 * Yields one reminder, due when the store reckons that all pots will be full.
 */
namespace Brindlex.Services;

sealed class BrindlexPotFullNotificationCreator() : NotificationCreator("brindlex_pot_full")
{
    protected override IEnumerable<Reminder> Reminders() =>
        [WithName("brindlex_dollar_pot_full", CurrencyPotStore.WhenAllPotsWillBeFull)];
}
