/*
 * Goes through the active stage events with restricted content and skips those whose categories
 * are all owned. The others get a reminder before the event ends, and a second one if more
 * categories will become available in time.
 */
namespace Brindlex.Services;

sealed class EventCategoryClaimNotificationCreator() : NotificationCreator("categories_purchase")
{
    protected override IEnumerable<Reminder> Reminders()
    {
        foreach (
            var timed in EventStore
                .GetActive(Event.STAGE_MODEL)
                .Where(each => each.Stage is { ContentRestricted: true })
        )
        {
            var categories = new CategoryPurchaseHelper(timed.Reference, avoidInitialClaim: true);
            if (categories.AllCategoriesAreOwned)
                continue;
            yield return About("claim_before_end", timed.Finish.AddMinutes(-TimeToWaitMinutes(categories)));
            var next = categories.WhenNextPotWillBeFull;
            // The last test rejects a date at or near DateTime.MinValue, which is no real moment
            // to remind anyone of.
            if (!categories.IsClaimable && timed.Finish > next && next > DateTime.MinValue.AddDays(1))
                yield return About("new_categories_available", next);
        }
    }

    /// <summary>
    /// With 3 categories, a multiplier of 5 and a divider of 2, 7.5 is floored to 7 minutes. A
    /// divider of 0 gives infinity or NaN, for which the checked cast throws.
    /// </summary>
    static int TimeToWaitMinutes(CategoryPurchaseHelper categories) =>
        checked(
            (int)
                MathF.Floor(
                    (float)categories.CategoriesAvailable
                        * Setting("category_claim_notification_time_multiplier")
                        / Setting("category_claim_notification_time_divider")
                )
        );

    /// <summary>
    /// The text is looked up under the full prefixed key, but the reminder carries the bare one,
    /// such as "claim_before_end".
    /// </summary>
    static Reminder About(string key, DateTime due) =>
        FromStore("categories_purchase." + key, due) with
        {
            TranslationKey = key,
        };
}
