/*
 * Reminds the player when a configured number of slots will be full in the current reward
 * generator event. The text key begins with that event's target reference.
 */
namespace Brindlex.Services;

sealed class EventGeneratorSlotsFullNotificationCreator() : NotificationCreator("_generator_slots")
{
    protected override IEnumerable<Reminder> Reminders()
    {
        if (JourneyCollectionStore.CurrentRewardGeneratorEvent() is not { } timed)
            yield break;
        var slots = Setting("local_notification_event_generator_slots_full_notification_num_slots");
        var due = timed.GetRewardGeneration().TimeWhenSlotsAreFull(slots);
        // DateTime.MinValue counts as no date, so nothing is scheduled for it.
        if (due > DateTime.MinValue)
            yield return FromStore(timed.TargetReference + "_generator_slots_full", due);
    }
}
