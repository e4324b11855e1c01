using System.Globalization;

namespace Brindlex.RefData;

/// <summary>Moves the first-time events to the player's first days. Nothing is saved: it is done at every load of the stores.</summary>
public static class FtueEventManager
{
    public static void AdjustEventTimes(DateTime userCreatedAt)
    {
        if (Feature.Enabled(Feature.FtueCollectionEvents))
            RescheduleCollectionEvents(userCreatedAt);
        RescheduleThemedEvents(userCreatedAt);
    }

    /// <summary>Starts the first-time collection events with the account, and moves the regular ones out of their way.</summary>
    public static void RescheduleCollectionEvents(DateTime userCreatedAt)
    {
        var now = SystemTime.Now;
        var collections = EventStore.GetAllOfModel(Event.JOURNEY_COLLECTION_MODEL);
        foreach (var first in collections.Filter(timed => timed.FtueEvent))
        {
            var end = userCreatedAt + first.Duration;
            if (end <= now)
                continue;
            first.AdjustStartAndEndTimes(userCreatedAt, end);
            foreach (var regular in collections.Filter(timed => !timed.FtueEvent))
            {
                if (regular.Finish < end)
                    regular.AdjustStartAndEndTimes(DateTime.MinValue, now.AddDays(-1));
                else if (regular.Start < end)
                    regular.AdjustStartAndEndTimes(end, regular.Finish);
            }
        }
    }

    /// <summary>Lines the first-time themed events up from the day of the account's creation, each at its own time of day.</summary>
    public static void RescheduleThemedEvents(DateTime userCreatedAt)
    {
        var sequence = new List<(int Place, Event Event)>();
        foreach (var themed in EventStore.GetAllOfModel(Event.STAGE_MODEL).Filter(timed => timed.FtueEvent))
        {
            if (int.TryParse(themed.Value, CultureInfo.InvariantCulture, out var place))
                sequence.Add((place, themed));
            else
                Log.Exception(
                    "FtueEventException",
                    $"The first-time event {themed.Reference} has no place in the sequence: '{themed.Value}'."
                );
        }
        sequence.Sort((a, b) => a.Place.CompareTo(b.Place));

        var offset = TimeSpan.Zero;
        foreach (var (_, themed) in sequence)
        {
            var start = userCreatedAt.BeginningOfDay() + themed.Start.TimeSinceMidnight() + offset;
            var end = start + themed.Duration;
            offset += themed.Duration;
            if (end > SystemTime.Now)
                themed.AdjustStartAndEndTimes(start, end);
        }
    }
}
