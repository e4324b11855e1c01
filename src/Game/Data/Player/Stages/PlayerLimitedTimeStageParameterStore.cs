/*
 * Holds the player's stage parameters in memory under two indexes, one by hash for single lookups
 * and one by stage for lists. Add keeps the two in step, and Fill rebuilds both from the table's
 * rows. A new parameter saves itself but is found here only after Add.
 */
namespace Brindlex.Data;

public sealed class PlayerLimitedTimeStageParameterStore
    : PlayerStore<PlayerLimitedTimeStageParameterStore, PlayerLimitedTimeStageParameter>
{
    Dictionary<string, List<PlayerLimitedTimeStageParameter>> byStageReference = [];
    Dictionary<string, PlayerLimitedTimeStageParameter> byHash = [];

    /// <summary>
    /// A new list, so parameters may be added while a caller goes through it.
    /// </summary>
    public static List<PlayerLimitedTimeStageParameter> AllParameters => [.. Held.byHash.Values];

    /// <summary>Of two parameters with one hash, the first stays.</summary>
    public static void Add(PlayerLimitedTimeStageParameter parameter)
    {
        if (Held.byHash.TryAdd(parameter.Hash, parameter))
            Held.byStageReference.CreateOrAddToList(parameter.StageReference, parameter);
    }

    /// <summary>
    /// For a known stage this is the index's own list, so changing it changes the store.
    /// </summary>
    public static List<PlayerLimitedTimeStageParameter> GetPlayerLimitedTimeStageParametersForStage(
        string stageReference
    ) => Held.byStageReference.GetValueOrDefault(stageReference) ?? [];

    public static List<PlayerLimitedTimeStageParameter> GetPlayerLimitedTimeStageParametersForStageAndParameterType(
        string stageReference,
        LimitedTimeStageParameterType type
    ) =>
        GetPlayerLimitedTimeStageParametersForStage(stageReference)
            .Filter(parameter => parameter.ParameterType == type);

    public static PlayerLimitedTimeStageParameter? Get(string hash) => Held.byHash.GetValueOrDefault(hash);

    /// <summary>Empties the memory, not the table.</summary>
    public static void Clear()
    {
        Held.byStageReference = [];
        Held.byHash = [];
    }

    protected override void LoadSources(bool force) => LimitedTimeStageParameterStore.Load(force);

    protected override void Fill(List<PlayerLimitedTimeStageParameter> records)
    {
        Clear();
        // Goes through Add, so of rows with the same hash the first is kept.
        records.ForEach(Add);
    }
}
