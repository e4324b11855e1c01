/*
 * Keeps one participation record per event in a dictionary on the held store. Fill rebuilds it
 * from stored rows, and Add puts in new records and writes them. Get never comes back
 * empty-handed, so use Exists to ask without creating a record.
 */
namespace Brindlex.Data;

/// <summary>The player's standing in each timed event, by the event's reference.</summary>
public sealed class PlayerEventParticipationStore : PlayerStore<PlayerEventParticipationStore, PlayerEventParticipation>
{
    readonly Dictionary<string, PlayerEventParticipation> participationByEvent = [];

    /// <summary>
    /// The list is new, but the records in it are the held ones.
    /// </summary>
    public static List<PlayerEventParticipation> AllParticipations => [.. Held.participationByEvent.Values];

    public static bool Exists(string eventReference) => Held.participationByEvent.ContainsKey(eventReference);

    /// <summary>The first question about an event creates and stores its record.</summary>
    public static PlayerEventParticipation Get(string eventReference)
    {
        if (!Exists(eventReference))
            Add(new PlayerEventParticipation(eventReference, 0, 0, 0, DateTime.MinValue, 0, false));
        return Held.participationByEvent[eventReference];
    }

    public static void Add(PlayerEventParticipation participation)
    {
        // A duplicate throws before Write, so the record already held stays in place.
        if (!Held.participationByEvent.TryAdd(participation.EventReference, participation))
            throw new ArgumentException("There is already a PlayerEventParticipation model for that event!");
        Write(participation);
    }

    protected override void Fill(List<PlayerEventParticipation> records)
    {
        participationByEvent.Clear();
        // Should two rows name the same event, the later one wins.
        foreach (var row in records)
            participationByEvent[row.EventReference] = row;
    }
}
