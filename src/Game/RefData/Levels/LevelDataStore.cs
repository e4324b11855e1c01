/*
 * Reads the level table, whose references must run from 1 without gaps because the row count
 * serves as the highest level.
 */
namespace Brindlex.RefData;

public abstract class LevelDataStore : ReferenceStore<LevelData>
{
    public static int MaxLevel => Count();

    /// <summary>A level outside the table gives the nearest one.</summary>
    public static LevelData Get(int level) => Require(level.Clamp(1, MaxLevel).ToString());

    /// <summary>
    /// The clamp in Get applies here too: with 50 levels, level 60 gives the total for 50.
    /// </summary>
    public static long XpForLevel(int level) => Get(level).CumulativeXp;

    public static int GetSoftCurrencyRewardForLevel(int level) => Get(level).SoftCurrencyReward;

    public static int GetHardCurrencyRewardForLevel(int level) => Get(level).HardCurrencyReward;
}
