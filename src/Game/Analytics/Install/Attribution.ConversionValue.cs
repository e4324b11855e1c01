/*
 * Keeps a player's total spending and level in the preferences and turns them into a fine and a
 * coarse conversion value. Both Track methods store a figure and then report the two values, which
 * are computed anew from the preferences. The ranges depend on the lengths of the threshold
 * tables, so a threshold added to one shifts the values above it and can exceed 63.
 */
namespace Brindlex.Analytics;

// A new player's spending and level, condensed into the one number from 1 to 63 that some advertising networks take.
public static partial class Attribution
{
    readonly record struct Term(int Multiplier, int Value, bool Condition, int Default);

    const int MAX_HOURS_TO_TRACK = 720;
    /// <summary>
    /// 10 spent counts as 7.
    /// </summary>
    const float NET_REVENUE_MULTIPLIER = .7f;
    const int CONV_INDEX_MEDIUM = 1;
    const int CONV_INDEX_HIGH = 6;
    const string FirstLaunchKey = KeyPrefix + "first_launch";
    const string TotalSpentKey = KeyPrefix + "total_spent";
    const string UserLevelKey = KeyPrefix + "user_level";

    /// <summary>
    /// The index of the last threshold reached is the band; the last band, from 50, hands over to
    /// the high table, which starts at 50 too.
    /// </summary>
    static readonly float[] NetRevenueThresholds = [0, 5, 10, 15, 20, 30, 40, 50];
    static readonly float[] HighNetRevenueThresholds =
    [
        .. Enumerable.Range(5, 16).Select(tens => tens * 10f),
        250,
        300,
        350,
        400,
        450,
    ];
    static readonly float[] NoSpendLevelThresholds = [0, 10, 25, 50, 75, 100, 125];
    static readonly float[] LevelThresholds = [0, 50, 100, 150, 200];

    /// <summary>1 to 7 for those who have spent nothing, 8 to 42 for payers, 43 to 63 for those who have paid much.</summary>
    public static int ConversionValue =>
        1
        + ProcessConversionValue(
            NewProcessingParameter(
                1,
                LevelRangeIndex,
                TotalSpent > 0 && RevenueRangeIndex < NetRevenueThresholds.Length - 1
            ),
            NewProcessingParameter(LevelThresholds.Length, RevenueRangeIndex),
            NewProcessingParameter(1, NoSpendLevelRangeIndex, TotalSpent == 0, NoSpendLevelThresholds.Length),
            NewProcessingParameter(1, HighRevenueRangeIndex)
        );

    public static int CoarseConversionValue =>
        RevenueRangeIndex switch
        {
            >= CONV_INDEX_HIGH => SKAdNetwork.COARSE_CONV_VALUE_HIGH,
            >= CONV_INDEX_MEDIUM => SKAdNetwork.COARSE_CONV_VALUE_MEDIUM,
            _ => SKAdNetwork.COARSE_CONV_VALUE_LOW,
        };

    static float TotalSpent => Preferences.GetFloat(TotalSpentKey);
    static float UserLevel => Preferences.GetFloat(UserLevelKey);
    static float NetRevenue => TotalSpent * NET_REVENUE_MULTIPLIER;
    static int RevenueRangeIndex => Band(NetRevenue, NetRevenueThresholds);
    static int HighRevenueRangeIndex => Band(NetRevenue, HighNetRevenueThresholds);
    static int LevelRangeIndex => Band(UserLevel, LevelThresholds);
    static int NoSpendLevelRangeIndex => Band(UserLevel, NoSpendLevelThresholds);

    /// <summary>
    /// Adds to the sum, whereas a level replaces the one before, even a higher one.
    /// </summary>
    public static void TrackUsdRevenue(float amount) => Track(TotalSpentKey, TotalSpent + amount);

    public static void TrackUserLevel(int level) => Track(UserLevelKey, level);

    static void Track(string key, float figure)
    {
        // Hour 720 still counts. An unreadable install date gives -1 and so does not stop the
        // tracking.
        if (HoursSinceInstall > MAX_HOURS_TO_TRACK)
            return;
        // Stored first, because the conversion value reads it back.
        Preferences.Set(key, figure);
        SKAdNetwork.UpdateConversionValue(ConversionValue, CoarseConversionValue);
    }

    static void ProcessFirstLaunch()
    {
        if (Preferences.GetInt(FirstLaunchKey) != 0)
            return;
        // Reported once per installation, so that a value exists before any spending or level is
        // tracked.
        SKAdNetwork.UpdateConversionValue(ConversionValue, CoarseConversionValue);
        Preferences.Set(FirstLaunchKey, 1);
    }

    static Term NewProcessingParameter(int multiplier, int value, bool condition = true, int otherwise = 0) =>
        new(multiplier, value, condition, otherwise);

    /// <summary>
    /// Spending 20 at level 60 is net 14: level band 1, revenue band 2 times 5, and 7 for being a
    /// payer make 18, and the leading 1 makes 19. Spending 120 is net 84: 35, 7 and high band 3
    /// make 45, so 46, whatever the level.
    /// </summary>
    static int ProcessConversionValue(params Term[] terms) =>
        terms.Sum(term => term.Condition ? term.Multiplier * term.Value : term.Default);

    /// <summary>
    /// A value below the first threshold finds -1 and is raised to 0, so net 30 adds nothing from
    /// the high table.
    /// </summary>
    static int Band(float value, float[] thresholds) =>
        Math.Max(0, Array.FindLastIndex(thresholds, threshold => value >= threshold));
}
