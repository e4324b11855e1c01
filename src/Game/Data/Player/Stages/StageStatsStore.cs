namespace Brindlex.Data;

public static class StageStatsStore
{
    sealed class State
    {
        public Dictionary<string, StageStats> Stats { get; set; } = [];
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static List<StageStats> AllStats => [.. Held.Stats.Values];

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        Held.Loaded = false;
        Database.Load();
        SettingStore.Load(force);
        StageStore.Load(force);
        StageMasteryHelper.ClearCache();
        Reset();
        Refresh(Database.All<StageStats>());
        Held.Loaded = true;
    }

    public static void Unload() => Held.Loaded = false;

    public static void Reset() => Held.Stats = [];

    public static void RemoveAll()
    {
        Reset();
        Database.DeleteAll<StageStats>();
    }

    public static bool Exists(string reference) => Held.Stats.ContainsKey(reference);

    /// <summary>A stage that is new to the player starts from the figures of the highest one met so far.</summary>
    public static StageStats? Get(string reference)
    {
        if (Held.Stats.TryGetValue(reference, out var held))
            return held;
        if (StageStore.Get(reference) is not { } stage)
            return null;
        return Held.Stats[reference] = HighestStageStat() is { } highest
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
            ? Held.Stats[last.Reference]
            : null;

    public static void Write(StageStats record) => PlayerTable.Write(record);

    public static void Replace(List<StageStats>? records) => PlayerTable.Replace(records);

    public static void Refresh(IEnumerable<StageStats> records)
    {
        foreach (var record in records)
            Held.Stats[record.StageReference] = record;
    }
}
