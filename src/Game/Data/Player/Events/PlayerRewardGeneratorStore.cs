namespace Brindlex.Data;

/// <summary>The player's reward generators, by event.</summary>
public static class PlayerRewardGeneratorStore
{
    static Dictionary<string, List<PlayerRewardGenerator>> generatorsByEvent = [];
    static bool loaded;

    public static List<PlayerRewardGenerator> AllGenerators => generatorsByEvent.Values.Flatten();

    public static void Load(bool force = false)
    {
        if (loaded && !force)
            return;
        loaded = false;
        Database.Load();
        RewardGeneratorStore.Load(force);
        generatorsByEvent = [];
        foreach (var row in Database.All<PlayerRewardGenerator>())
            if (RewardGeneratorStore.Get(row.Reference) is { } definition)
                Add(definition.EventReference, row);
        loaded = true;
    }

    public static void Unload() => loaded = false;

    public static void Add(string eventReference, PlayerRewardGenerator generator) =>
        generatorsByEvent.CreateOrAddToList(eventReference, generator);

    public static PlayerRewardGenerator? Get(string? reference) =>
        AllGenerators.Find(generator => generator.Reference == reference);

    public static PlayerRewardGenerator GetOrCreate(
        string reference,
        string eventReference,
        DateTime lastGenerationTime
    )
    {
        if (Get(reference) is { } held)
            return held;
        var made = new PlayerRewardGenerator(reference, lastGenerationTime);
        Add(eventReference, made);
        Write(made);
        return made;
    }

    public static PlayerRewardGenerator GetOrCreate(RewardGenerator rewardGenerator) =>
        GetOrCreate(rewardGenerator.Reference, rewardGenerator.EventReference, SystemTime.Now);

    public static List<PlayerRewardGenerator> GetByEvent(string eventReference) =>
        generatorsByEvent.GetValueOrDefault(eventReference) ?? [];

    public static void Write(PlayerRewardGenerator playerGenerator) => PlayerTable.Write(playerGenerator);

    public static void RemoveAll()
    {
        generatorsByEvent = [];
        Database.DeleteAll<PlayerRewardGenerator>();
    }

    public static void Replace(List<PlayerRewardGenerator>? newGenerators) => PlayerTable.Replace(newGenerators);
}
