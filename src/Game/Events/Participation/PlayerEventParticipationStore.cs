/*
 * Keeps the player's event records in a dictionary over their database table. Load must run first,
 * since neither Exists nor Get reads the table. Add puts a new record into both, Write stores a
 * record in the table alone, and Unload and Replace leave the dictionary as it is until the next
 * Load.
 */
namespace Brindlex.Events;

/// <summary>The player's standing in each timed event, by the event's reference.</summary>
public static class PlayerEventParticipationStore
{
    static readonly Dictionary<string, PlayerEventParticipation> participationByEvent = [];
    static bool loaded;

    /// <summary>
    /// A new list each time, so Get may add a record while a caller goes through it.
    /// </summary>
    public static List<PlayerEventParticipation> AllParticipations => [.. participationByEvent.Values];

    public static void Load(bool force = false)
    {
        if (loaded && !force)
            return;
        Database.Load();
        // Records that are gone from the table must not survive a reload.
        participationByEvent.Clear();
        foreach (var row in Database.All<PlayerEventParticipation>())
            participationByEvent[row.EventReference] = row;
        loaded = true;
    }

    /// <summary>
    /// Only drops the mark, so the old records still answer until Load reads again.
    /// </summary>
    public static void Unload() => loaded = false;

    public static bool Exists(string eventReference) => participationByEvent.ContainsKey(eventReference);

    /// <summary>The first question about an event creates and stores its record.</summary>
    public static PlayerEventParticipation Get(string eventReference)
    {
        if (!Exists(eventReference))
            Add(new PlayerEventParticipation(eventReference, 0, 0, 0, DateTime.MinValue, 0, false));
        return participationByEvent[eventReference];
    }

    public static void Add(PlayerEventParticipation participation)
    {
        // Throws before anything is written, so a duplicate leaves both the store and the table as
        // they were.
        if (!participationByEvent.TryAdd(participation.EventReference, participation))
            throw new ArgumentException("There is already a PlayerEventParticipation model for that event!");
        Write(participation);
    }

    public static void Write(PlayerEventParticipation participation) => PlayerTable.Write(participation);

    /// <summary>Replaces the table only; the store follows at its next load.</summary>
    public static void Replace(IEnumerable<PlayerEventParticipation>? newParticipations) =>
        PlayerTable.Replace(newParticipations);

    public static void RemoveAll()
    {
        participationByEvent.Clear();
        Database.DeleteAll<PlayerEventParticipation>();
    }
}
