namespace Brindlex.Data;

/// <summary>The player's standing in each timed event, by the event's reference.</summary>
public static class PlayerEventParticipationStore
{
    sealed class State
    {
        public Dictionary<string, PlayerEventParticipation> ParticipationByEvent { get; } = [];
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static List<PlayerEventParticipation> AllParticipations => [.. Held.ParticipationByEvent.Values];

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        Database.Load();
        Held.ParticipationByEvent.Clear();
        foreach (var row in Database.All<PlayerEventParticipation>())
            Held.ParticipationByEvent[row.EventReference] = row;
        Held.Loaded = true;
    }

    public static void Unload() => Held.Loaded = false;

    public static bool Exists(string eventReference) => Held.ParticipationByEvent.ContainsKey(eventReference);

    /// <summary>The first question about an event creates and stores its record.</summary>
    public static PlayerEventParticipation Get(string eventReference)
    {
        if (!Exists(eventReference))
            Add(new PlayerEventParticipation(eventReference, 0, 0, 0, DateTime.MinValue, 0, false));
        return Held.ParticipationByEvent[eventReference];
    }

    public static void Add(PlayerEventParticipation participation)
    {
        if (!Held.ParticipationByEvent.TryAdd(participation.EventReference, participation))
            throw new ArgumentException("There is already a PlayerEventParticipation model for that event!");
        Write(participation);
    }

    public static void Write(PlayerEventParticipation participation) => PlayerTable.Write(participation);

    /// <summary>Replaces the table only; the store follows at its next load.</summary>
    public static void Replace(IEnumerable<PlayerEventParticipation>? newParticipations) =>
        PlayerTable.Replace(newParticipations);

    public static void RemoveAll()
    {
        Held.ParticipationByEvent.Clear();
        Database.DeleteAll<PlayerEventParticipation>();
    }
}
