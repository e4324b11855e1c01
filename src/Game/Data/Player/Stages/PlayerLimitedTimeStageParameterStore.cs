namespace Brindlex.Data;

public static class PlayerLimitedTimeStageParameterStore
{
    static Dictionary<string, List<PlayerLimitedTimeStageParameter>> byStageReference = [];
    static Dictionary<string, PlayerLimitedTimeStageParameter> byHash = [];
    static bool loaded;

    public static List<PlayerLimitedTimeStageParameter> AllParameters => [.. byHash.Values];

    public static void Load(bool force = false)
    {
        if (loaded && !force)
            return;
        loaded = false;
        Database.Load();
        LimitedTimeStageParameterStore.Load(force);
        Clear();
        Database.All<PlayerLimitedTimeStageParameter>().ForEach(Add);
        loaded = true;
    }

    public static void Unload() => loaded = false;

    /// <summary>Of two parameters with one hash, the first stays.</summary>
    public static void Add(PlayerLimitedTimeStageParameter parameter)
    {
        if (byHash.TryAdd(parameter.Hash, parameter))
            byStageReference.CreateOrAddToList(parameter.StageReference, parameter);
    }

    public static List<PlayerLimitedTimeStageParameter> GetPlayerLimitedTimeStageParametersForStage(
        string stageReference
    ) => byStageReference.GetValueOrDefault(stageReference) ?? [];

    public static List<PlayerLimitedTimeStageParameter> GetPlayerLimitedTimeStageParametersForStageAndParameterType(
        string stageReference,
        LimitedTimeStageParameterType type
    ) =>
        GetPlayerLimitedTimeStageParametersForStage(stageReference)
            .Filter(parameter => parameter.ParameterType == type);

    public static PlayerLimitedTimeStageParameter? Get(string hash) => byHash.GetValueOrDefault(hash);

    /// <summary>Empties the memory, not the table.</summary>
    public static void Clear()
    {
        byStageReference = [];
        byHash = [];
    }

    public static void Write(PlayerLimitedTimeStageParameter parameter) => PlayerTable.Write(parameter);

    public static void Replace(List<PlayerLimitedTimeStageParameter>? newParameters) =>
        PlayerTable.Replace(newParameters);
}
