/*
 * Holds the player's reward generators in lists by event. A stored row knows only its generator's
 * reference, so Load takes the event from the matching definition in RewardGeneratorStore. Add
 * changes memory only; GetOrCreate also writes what it makes.
 */
namespace Brindlex.Data;

/// <summary>The player's reward generators, by event.</summary>
public static class PlayerRewardGeneratorStore
{
    sealed class State
    {
        public Dictionary<string, List<PlayerRewardGenerator>> GeneratorsByEvent { get; set; } = [];
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static List<PlayerRewardGenerator> AllGenerators => Held.GeneratorsByEvent.Values.Flatten();

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        // Cleared first, so a load that throws halfway does not count as done.
        Held.Loaded = false;
        Database.Load();
        // Definitions must be there before the rows are read, because a row without one is left
        // out of the lists.
        RewardGeneratorStore.Load(force);
        Held.GeneratorsByEvent = [];
        foreach (var row in Database.All<PlayerRewardGenerator>())
            if (RewardGeneratorStore.Get(row.Reference) is { } definition)
                Add(definition.EventReference, row);
        Held.Loaded = true;
    }

    /// <summary>
    /// The lists stay as they are until the next Load replaces them.
    /// </summary>
    public static void Unload() => Held.Loaded = false;

    public static void Add(string eventReference, PlayerRewardGenerator generator) =>
        Held.GeneratorsByEvent.CreateOrAddToList(eventReference, generator);

    public static PlayerRewardGenerator? Get(string? reference) =>
        AllGenerators.Find(generator => generator.Reference == reference);

    public static PlayerRewardGenerator GetOrCreate(
        string reference,
        string eventReference,
        DateTime lastGenerationTime
    )
    {
        // For a generator already held, the given event and time are ignored.
        if (Get(reference) is { } held)
            return held;
        var made = new PlayerRewardGenerator(reference, lastGenerationTime);
        Add(eventReference, made);
        Write(made);
        return made;
    }

    public static PlayerRewardGenerator GetOrCreate(RewardGenerator rewardGenerator) =>
        GetOrCreate(rewardGenerator.Reference, rewardGenerator.EventReference, SystemTime.Now);

    /// <summary>
    /// For an unknown event the empty list is not kept, so add through Add, not to this result.
    /// </summary>
    public static List<PlayerRewardGenerator> GetByEvent(string eventReference) =>
        Held.GeneratorsByEvent.GetValueOrDefault(eventReference) ?? [];

    public static void Write(PlayerRewardGenerator playerGenerator) => PlayerTable.Write(playerGenerator);

    public static void RemoveAll()
    {
        // Memory and table are emptied together, so a later Load does not bring the generators
        // back.
        Held.GeneratorsByEvent = [];
        Database.DeleteAll<PlayerRewardGenerator>();
    }

    public static void Replace(List<PlayerRewardGenerator>? newGenerators) => PlayerTable.Replace(newGenerators);
}
