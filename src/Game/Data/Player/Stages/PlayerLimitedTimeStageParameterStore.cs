namespace Brindlex.Data;

public static class PlayerLimitedTimeStageParameterStore
{
    sealed class State
    {
        public Dictionary<string, List<PlayerLimitedTimeStageParameter>> ByStageReference { get; set; } = [];
        public Dictionary<string, PlayerLimitedTimeStageParameter> ByHash { get; set; } = [];
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static List<PlayerLimitedTimeStageParameter> AllParameters => [.. Held.ByHash.Values];

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        Held.Loaded = false;
        Database.Load();
        LimitedTimeStageParameterStore.Load(force);
        Clear();
        Database.All<PlayerLimitedTimeStageParameter>().ForEach(Add);
        Held.Loaded = true;
    }

    public static void Unload() => Held.Loaded = false;

    /// <summary>Of two parameters with one hash, the first stays.</summary>
    public static void Add(PlayerLimitedTimeStageParameter parameter)
    {
        if (Held.ByHash.TryAdd(parameter.Hash, parameter))
            Held.ByStageReference.CreateOrAddToList(parameter.StageReference, parameter);
    }

    public static List<PlayerLimitedTimeStageParameter> GetPlayerLimitedTimeStageParametersForStage(
        string stageReference
    ) => Held.ByStageReference.GetValueOrDefault(stageReference) ?? [];

    public static List<PlayerLimitedTimeStageParameter> GetPlayerLimitedTimeStageParametersForStageAndParameterType(
        string stageReference,
        LimitedTimeStageParameterType type
    ) =>
        GetPlayerLimitedTimeStageParametersForStage(stageReference)
            .Filter(parameter => parameter.ParameterType == type);

    public static PlayerLimitedTimeStageParameter? Get(string hash) => Held.ByHash.GetValueOrDefault(hash);

    /// <summary>Empties the memory, not the table.</summary>
    public static void Clear()
    {
        Held.ByStageReference = [];
        Held.ByHash = [];
    }

    public static void Write(PlayerLimitedTimeStageParameter parameter) => PlayerTable.Write(parameter);

    public static void Replace(List<PlayerLimitedTimeStageParameter>? newParameters) =>
        PlayerTable.Replace(newParameters);
}
