namespace Brindlex.Data;

public static class StageStatsStore
{
    static Dictionary<string, StageStats> stats = [];
    static bool loaded;

    public static List<StageStats> AllStats => [.. stats.Values];

    public static void Load(bool force = false)
    {
        if (loaded && !force)
            return;
        loaded = false;
        Database.Load();
        SettingStore.Load(force);
        StageStore.Load(force);
        StageMasteryHelper.ClearCache();
        Reset();
        Refresh(Database.All<StageStats>());
        loaded = true;
    }

    public static void Unload() => loaded = false;

    public static void Reset() => stats = [];

    public static void RemoveAll()
    {
        Reset();
        Database.DeleteAll<StageStats>();
    }

    public static bool Exists(string reference) => stats.ContainsKey(reference);

    /// <summary>A stage that is new to the player starts from the figures of the highest one met so far.</summary>
    public static StageStats? Get(string reference)
    {
        if (stats.TryGetValue(reference, out var held))
            return held;
        if (StageStore.Get(reference) is not { } stage)
            return null;
        return stats[reference] = HighestStageStat() is { } highest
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

    public static StageStats? HighestStageStat() =>
        StageStore.All(stage => !stage.Special && Exists(stage.Reference)).LastOrDefault() is { } last
            ? stats[last.Reference]
            : null;

    public static void Write(StageStats record) => PlayerTable.Write(record);

    public static void Replace(List<StageStats>? records) => PlayerTable.Replace(records);

    public static void Refresh(IEnumerable<StageStats> records)
    {
        foreach (var record in records)
            stats[record.StageReference] = record;
    }
}
