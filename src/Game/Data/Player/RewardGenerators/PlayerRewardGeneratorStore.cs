/*
 * Holds the generator records in memory, grouped by event, and creates missing ones on demand. A
 * record does not name its event, so loading first loads the definitions, then Fill groups the
 * rows by them, then OnLoad corrects the clocks.
 */
namespace Brindlex.Data;

/// <summary>The player's reward generators, by event.</summary>
public sealed class PlayerRewardGeneratorStore : PlayerStore<PlayerRewardGeneratorStore, PlayerRewardGenerator>
{
    Dictionary<string, List<PlayerRewardGenerator>> generatorsByEvent = [];

    public static List<PlayerRewardGenerator> AllGenerators => [.. Held.generatorsByEvent.Values.Flatten()];

    /// <summary>
    /// Changes memory only and does not look for duplicates; GetOrCreate does the check and the
    /// saving.
    /// </summary>
    public static void Add(string eventReference, PlayerRewardGenerator generator) =>
        Held.generatorsByEvent.CreateOrAddToList(eventReference, generator);

    public static PlayerRewardGenerator? Get(string? reference) =>
        AllGenerators.Find(generator => generator.Reference == reference);

    public static PlayerRewardGenerator GetOrCreate(
        string reference,
        string eventReference,
        DateTime lastGenerationTime
    )
    {
        // A record that exists is returned as it is, and the given event and time are ignored.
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
    /// Gives the held list itself if there is one; the empty list is not kept.
    /// </summary>
    public static List<PlayerRewardGenerator> GetByEvent(string eventReference) =>
        Held.generatorsByEvent.GetValueOrDefault(eventReference) ?? [];

    protected override void LoadSources(bool force) => RewardGeneratorStore.Load(force);

    protected override void Fill(List<PlayerRewardGenerator> records)
    {
        generatorsByEvent = [];
        // Rows without a definition are left out of memory but not deleted from the table.
        foreach (var row in records)
            if (RewardGeneratorStore.Get(row.Reference) is { } definition)
                Add(definition.EventReference, row);
    }

    protected override void OnLoad()
    {
        // The device's clock was ahead when they were last used.
        foreach (var generator in AllGenerators.Filter(generator => generator.LastGenerationTime > SystemTime.Now))
            generator.LastGenerationTime = SystemTime.Now;
    }
}
