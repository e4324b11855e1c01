/*
 * Holds one StageStats for each stage reference in memory. Fill replaces them with the stored
 * records, Refresh merges records in, and Get makes a starting record for a known stage that has
 * none.
 */
namespace Brindlex.Data;

public sealed class StageStatsStore : PlayerStore<StageStatsStore, StageStats>
{
    Dictionary<string, StageStats> stats = [];

    public static List<StageStats> AllStats => [.. Held.stats.Values];

    public static void Reset() => Held.stats = [];

    public static bool Exists(string reference) => Held.stats.ContainsKey(reference);

    /// <summary>A stage that is new to the player starts from the figures of the highest one met so far.</summary>
    public static StageStats? Get(string reference)
    {
        if (Held.stats.TryGetValue(reference, out var held))
            return held;
        if (StageStore.Get(reference) is not { } stage)
            return null;
        // The new record is held but not written, so it reaches storage only when one of its own
        // methods saves. Exists is true for it from here on.
        return Held.stats[reference] = HighestStageStat() is { } highest
            ? new StageStats(
                reference,
                highest.AverageRtp,
                highest.AverageScore,
                0,
                stage.Special ? SettingStore.GetInt("initial_games_played_for_event_stage") : highest.GamesPlayed
            )
            : new StageStats(
                reference,
                SettingStore.GetFloat("initial_player_rtp_for_ai"),
                SettingStore.GetFloat("initial_player_winning_score_for_ai"),
                0,
                1
            );
    }

    /// <summary>
    /// Highest means last in the order of StageStore, among ordinary stages that have a record.
    /// </summary>
    public static StageStats? HighestStageStat() =>
        StageStore.All(stage => !stage.Special && Exists(stage.Reference)).LastOrDefault() is { } last
            ? Held.stats[last.Reference]
            : null;

    /// <summary>
    /// A record replaces the one held for the same stage; the others stay.
    /// </summary>
    public static void Refresh(IEnumerable<StageStats> records)
    {
        foreach (var record in records)
            Held.stats[record.StageReference] = record;
    }

    /// <summary>
    /// Get needs both the settings and the stages.
    /// </summary>
    protected override void LoadSources(bool force)
    {
        SettingStore.Load(force);
        StageStore.Load(force);
    }

    protected override void Fill(List<StageStats> records)
    {
        StageMasteryHelper.ClearCache();
        Reset();
        Refresh(records);
    }

    internal override void OnGuidsSet(List<StageStats> records) => Refresh(records);
}
