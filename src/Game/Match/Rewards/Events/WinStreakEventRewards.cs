/*
 * Draws a soft or hard currency prize for a win streak from settings kept for each streak length:
 * the odds pick the currency, then a quantity is drawn between that currency's limits. The raw
 * methods return the configured numbers. GetMinCurrency, GetMaxCurrency and ApplyMultipliers make
 * them payable, so a prize from RawGenerateForStreak has to pass through ApplyMultipliers to be on
 * the same scale as those limits.
 */
namespace Brindlex.Match;

/// <summary>The random currency prize that the win-streak room pays for a streak.</summary>
public sealed class WinStreakEventRewards(Random? random = null)
{
    public const int MAX_WIN_STREAK_FOR_REWARDS = 25;
    const string HARD_CURRENCY_ODDS_KEY_SUFFIX = "hard_currency_odds",
        MIN_CURRENCY_SUFFIX = "_min",
        MAX_CURRENCY_SUFFIX = "_max";

    static readonly string[] Suffixes =
    [
        HARD_CURRENCY_ODDS_KEY_SUFFIX,
        "hard_currency_min",
        "hard_currency_max",
        "soft_currency_min",
        "soft_currency_max",
    ];

    readonly Random random = random ?? Tollver.Rand;
    /// <summary>
    /// Holds the count behind MaxRewardTier; 0 means not counted yet.
    /// </summary>
    int maxStreakForRewards;

    public static int RoundToNearestValue => SettingStore.GetInt("win_streak_event.reward_round_to_nearest_value");

    /// <summary>The longest streak up to which the settings are complete; longer ones pay the same.</summary>
    public int MaxRewardTier
    {
        get
        {
            if (maxStreakForRewards != 0)
                return maxStreakForRewards;
            // Counting stops at the first gap: with complete settings for streaks 1, 2 and 4 the
            // result is 2.
            while (maxStreakForRewards < MAX_WIN_STREAK_FOR_REWARDS && HasSettings(maxStreakForRewards + 1))
                maxStreakForRewards++;
            return maxStreakForRewards;
        }
    }

    public static string GetKey(int streak, string suffix) => $"win_streak_event.streak_{streak}.{suffix}";

    public static long Round(float value) => value.RoundTo(RoundToNearestValue);

    public static long GetMinCurrency(string itemReference, int streak) =>
        Payable(itemReference, new WinStreakEventRewards().GetRawMinCurrency(itemReference, streak));

    public static long GetMaxCurrency(string itemReference, int streak) =>
        Payable(itemReference, new WinStreakEventRewards().GetRawMaxCurrency(itemReference, streak));

    public static ItemReward ApplyMultipliers(ItemReward reward) =>
        reward with
        {
            Quantity = Payable(reward.Reference, reward.Quantity),
        };

    /// <summary>
    /// With 10 tiers a streak of 0 reads tier 1 and a streak of 14 reads tier 10.
    /// </summary>
    public int GetValidStreak(int streak) => Math.Min(Math.Max(streak, 1), MaxRewardTier);

    public int GetRawMinCurrency(string itemReference, int streak) =>
        SettingStore.GetInt(GetKey(GetValidStreak(streak), itemReference + MIN_CURRENCY_SUFFIX));

    public int GetRawMaxCurrency(string itemReference, int streak) =>
        SettingStore.GetInt(GetKey(GetValidStreak(streak), itemReference + MAX_CURRENCY_SUFFIX));

    public float GetHardCurrencyOdds(int streak) =>
        SettingStore.GetFloat(GetKey(GetValidStreak(streak), HARD_CURRENCY_ODDS_KEY_SUFFIX));

    public ItemReward RawGenerateForStreak(int streak)
    {
        // Without this check the clamp would raise a streak of 0 to the first tier and pay for it.
        if (streak < 1)
            return new ItemReward(Item.SOFT_CURRENCY, 0, RewardSource.BaseEndGameReward);
        var item = random.NextDouble() < GetHardCurrencyOdds(streak) ? Item.HARD_CURRENCY : Item.SOFT_CURRENCY;
        // Next leaves out its upper limit, so limits of 100 and 200 give 100 to 199.
        var quantity = random.Next(GetRawMinCurrency(item, streak), GetRawMaxCurrency(item, streak));
        return new ItemReward(item, quantity, RewardSource.BaseEndGameReward);
    }

    static bool HasSettings(int streak) => Suffixes.All(suffix => SettingStore.ContainsKey(GetKey(streak, suffix)));

    /// <summary>
    /// The bonus applies to soft currency alone and comes before the rounding, so that the final
    /// amount is the rounded one.
    /// </summary>
    static long Payable(string item, long quantity) =>
        Round(item == Item.SOFT_CURRENCY ? (long)PurchaseStore.ApplyCurrencyConversionBonus(quantity) : quantity);
}
