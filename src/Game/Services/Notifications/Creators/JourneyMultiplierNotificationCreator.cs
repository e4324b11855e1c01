namespace Brindlex.Services;

abstract class JourneyMultiplierNotificationCreator() : NotificationCreator("journey_multiplier")
{
    /// <summary>Of the multipliers that the player's level allows, running or to come.</summary>
    protected static IEnumerable<Event> Events =>
        JourneyMultiplierStore
            .AllUsableUnlocked(Vesker.User.Level)
            .Select(multiplier => multiplier.UsableEvent)
            .OfType<Event>()
            .OrderBy(timed => timed.Start);
}
