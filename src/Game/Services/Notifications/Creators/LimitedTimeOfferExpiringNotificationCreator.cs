/*
 * Gives each active offer a reminder a configured number of hours before it expires, and drops
 * those whose moment has passed.
 */
namespace Brindlex.Services;

sealed class LimitedTimeOfferExpiringNotificationCreator() : NotificationCreator("brindlex_limited_time_offer_expiring")
{
    protected override IEnumerable<Reminder> Reminders()
    {
        // Read before the offers, so a missing setting throws even when there are none.
        var hours = Setting("limited_time_offer.notification_hours_before_expiry");
        return OfferManager
            .CurrentlyActiveOffers.Select(offer => offer.ExpiresAt.AddHours(-hours))
            .Where(due => due > Now)
            .Select(due => WithName("limited_time_offer_expiring", due));
    }
}
