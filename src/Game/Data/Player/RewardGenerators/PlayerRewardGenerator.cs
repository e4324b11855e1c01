/*
 * Keeps one generator's level, units and clock, and judges them against its definition in
 * RewardGeneratorStore. SetQuantity changes the units but not the level; ProgressToNextLevel then
 * turns units into levels, one for each call. Due times follow from LastGenerationTime, which
 * RewardGeneration moves when a reward is claimed. SetQuantity, SetLevel and the
 * LastGenerationTime setter save through PlayerRewardGeneratorStore, while setting Level, Quantity
 * or LastGenerationTimeString directly does not.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>One generator of a reward-generation event. Units unlock it and raise its level; unlocked, it produces on a clock.</summary>
[SQLiteTableName("player_reward_generators")]
public sealed class PlayerRewardGenerator : RemoteData
{
    public readonly record struct LevelProgressStats(int ProgressRequired, int CurrentProgress);

    [SQLiteColumnName("reference"), JsonPropertyName("reference")]
    public string Reference { get; init; } = "";

    [SQLiteColumnName("last_generation_time"), JsonPropertyName("last_generation_time")]
    public string LastGenerationTimeString { get; set; } = "";

    /// <summary>0 is locked.</summary>
    [SQLiteColumnName("level"), JsonPropertyName("level")]
    public int Level { get; set; }

    /// <summary>The units earned so far, ever.</summary>
    [SQLiteColumnName("quantity"), JsonPropertyName("quantity")]
    public int Quantity { get; set; }

    /// <summary>Setting it saves the record.</summary>
    [JsonIgnore]
    public DateTime LastGenerationTime
    {
        // With no date to read, the clock stands at the earliest possible time instead of being
        // null.
        get => StoredDate.Read(LastGenerationTimeString) ?? DateTime.MinValue;
        set
        {
            LastGenerationTimeString = Tollver.StringFromDate(value);
            PlayerRewardGeneratorStore.Write(this);
        }
    }

    /// <summary>
    /// Needs a definition for the reference. The store's Fill holds only rows that have one, so the
    /// members below rely on it without a check.
    /// </summary>
    [JsonIgnore]
    public RewardGenerator RewardGenerator => RewardGeneratorStore.Get(Reference)!;

    [JsonIgnore]
    public RewardGeneratorLevel RewardGeneratorLevel => RewardGenerator.GetRewardGeneratorLevel(Level)!;

    [JsonIgnore]
    public int SecondsBetweenRewards => RewardGenerator.SecondsBetweenRewards;

    [JsonIgnore]
    public DateTime NextGenerationTime => TimeToGenerate(1);

    [JsonIgnore]
    public bool IsLocked => Level == 0;

    [JsonIgnore]
    public bool IsMaxedOut => Level >= RewardGenerator.MaxLevel;

    [JsonIgnore]
    public bool IsQuantityMaxedOut => Quantity >= RewardGenerator.MaxCumulativeGenerators;

    /// <summary>
    /// The top level is ruled out first, because there is no next level whose threshold could be
    /// read.
    /// </summary>
    [JsonIgnore]
    public bool CanLevelUp => !IsMaxedOut && Quantity >= GetNextRewardGeneratorLevel().CumulativeGenerators;

    public PlayerRewardGenerator() { }

    public PlayerRewardGenerator(string reference, DateTime lastGenerationTime)
    {
        // Set before the clock, because the clock's setter already saves the record and the row
        // needs its reference.
        Reference = reference;
        LastGenerationTime = lastGenerationTime;
    }

    public RewardGeneratorLevel GetNextRewardGeneratorLevel() => RewardGenerator.GetRewardGeneratorLevel(Level + 1)!;

    public RewardGeneratorLevel GetPreviousRewardGeneratorLevel() =>
        RewardGenerator.GetRewardGeneratorLevel(Level - 1)!;

    /// <summary>When the n-th reward after the clock is due.</summary>
    public DateTime TimeToGenerate(int n) => LastGenerationTime.AddSeconds((double)n * SecondsBetweenRewards);

    public void SetQuantity(int quantity)
    {
        Quantity = quantity;
        PlayerRewardGeneratorStore.Write(this);
    }

    public void SetLevel(int level)
    {
        if (level > RewardGenerator.MaxLevel)
            Log.Exception(
                "RewardGeneratorLevelExceptions",
                "Attempted to set level higher than max level. Setting Max Level instead"
            );
        // A level above the maximum is logged but still saved, as the maximum.
        Level = Math.Min(level, RewardGenerator.MaxLevel);
        PlayerRewardGeneratorStore.Write(this);
    }

    /// <summary>Gains one level and returns the units that it takes in all; 0 when there are too few.</summary>
    public int ProgressToNextLevel()
    {
        if (!CanLevelUp)
            return 0;
        // Has to come before SetLevel, which ends the locked state. Starting the clock now means
        // that the locked time earns no rewards.
        if (IsLocked)
            LastGenerationTime = SystemTime.Now;
        SetLevel(Level + 1);
        // Level has already risen, so this is the threshold of the level just reached.
        return RewardGeneratorLevel.CumulativeGenerators;
    }

    /// <summary>The bar as it stood before the units just gained; a full one at the top level.</summary>
    public LevelProgressStats GetLevelProgressStatsForGeneratorLevel(int recentlyGainedRewardGenerators)
    {
        // Thresholds count units from the very start, so the bar subtracts the current one. With
        // thresholds 10 and 25, 18 units and 3 of them new, it shows 5 of 15.
        var current = RewardGeneratorLevel.CumulativeGenerators;
        if (!IsMaxedOut)
            return new(
                GetNextRewardGeneratorLevel().CumulativeGenerators - current,
                Quantity - recentlyGainedRewardGenerators - current
            );
        // The top level has no next step, so the last one is shown as complete: thresholds 10 and
        // 25 give 15 of 15.
        var lastStep = current - GetPreviousRewardGeneratorLevel().CumulativeGenerators;
        return new(lastStep, lastStep);
    }
}
