/*
 * Presents the levels of LevelDataStore as a curve, wrapping each in a PlayerLevelWrapper.
 * Thresholds are cumulative totals, not the points between two levels.
 */
namespace Brindlex.Data;

/// <summary>The experience curve.</summary>
public sealed class PlayerLevelCurveInfo(LevelData[]? originalLevelsData = null) : ILevelCurveInfo
{
    public const string ORIGINAL_XP_DATA_PATH = "data/original_xp_data.json";

    public int MaxLevel => LevelDataStore.MaxLevel;

    /// <summary>
    /// Null when there is no shipped text, which the constructor accepts.
    /// </summary>
    public static LevelData[]? LoadOldData() =>
        Shipped.Text(ORIGINAL_XP_DATA_PATH) is { } text
            ? (LevelData[])new RecordReader().Read(typeof(LevelData[]), text)
            : null;

    public List<ILevel> GetOriginalXpData() => originalLevelsData.Map(ILevel (level) => new PlayerLevelWrapper(level));

    public ILevel GetCurrent(int level) => new PlayerLevelWrapper(LevelDataStore.Get(level));

    public long GetXpRequired(int level) => GetCurrent(level).CumulativeXp;
}
