/*
 * Keeps the state of the lobby's pot and passes questions about its filling to a rule,
 * ContinuousPot or PeriodicalPot, which Load picks by a feature flag. ContinuousPot in turn calls
 * back for the rate, the number of pots and the seconds since the last claim. Load has to run
 * before amounts are read, because the list of tiers is empty until then. Claim grants the
 * claimable amount and then resets the claim time and tier, from which the next filling is
 * measured.
 */
namespace Brindlex.RefData;

/// <summary>The lobby's pot, which fills with soft currency while the player is away. It only fills by the server's time.</summary>
public static class CurrencyPotStore
{
    public const string LAST_CLAIM_TIER = "currency_pot_last_collectible_tier";
    public const string TIME_TO_FILL = "currency_pot_time";
    public const string LONG_TIME_TO_FILL = "currency_pot_long_time";
    /// <summary>
    /// Asks for the player's highest complete tier; it cannot clash with a real level, as those
    /// index a list from 0.
    /// </summary>
    const int PlayersLevel = -1;

    static readonly BackwardsCompatibleDateTimeUserData lastCurrencyClaim = new(
        "last_currency_claim",
        DateTime.MinValue
    );

    sealed class State
    {
        public ISpecificPotTime PotTime { get; set; } = new ContinuousPot();
        public bool Loaded { get; set; }
        public List<CollectibleTier> Levels { get; set; } = [];
        public int LastCollectibleTier { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    /// <summary>The collectible tiers by set level.</summary>
    public static List<CollectibleTier> Levels => Held.Levels;

    /// <summary>The player's highest complete tier at the last claim.</summary>
    public static int LastCollectibleTier => Held.LastCollectibleTier;

    public static DateTime LastCurrencyClaim
    {
        get => lastCurrencyClaim.Get();
        set => lastCurrencyClaim.Set(value);
    }

    /// <summary>
    /// Under ContinuousPot this is the time for each pot after the first, which takes
    /// LONG_TIME_TO_FILL. With 600 and 3600 seconds, the third pot is full after 3600 + 2 × 600 =
    /// 4800.
    /// </summary>
    public static int SecondsPerClaim => SettingStore.GetInt(TIME_TO_FILL);
    /// <summary>
    /// The one added is the pot that needs no VIP bonus: 2 bonus buckets give 3 pots.
    /// </summary>
    public static int MaxPots => new VipPoints().BonusCurrencyPotBuckets + 1;

    /// <summary>
    /// Clamped before the cast, since a claim time of DateTime.MinValue lies over 60 billion
    /// seconds back, more than an int holds. A claim time in the future counts as 0.
    /// </summary>
    public static int SecondsSinceClaim =>
        Vesker.HasServerTime ? (int)Math.Clamp(Tollver.TimeSince(LastCurrencyClaim).TotalSeconds, 0, int.MaxValue) : 0;

    public static int NextPotAmount => Held.PotTime.NextPotAmount;
    public static int FullPotAmount => Held.PotTime.FullPotAmount;
    public static int ClaimablePotAmount => Held.PotTime.ClaimablePotAmount;
    public static int BaseClaimablePotAmount => Held.PotTime.BaseClaimablePotAmount;
    public static float FillPercentToNextPot => Held.PotTime.FillPercentToNextPot;
    public static bool IsClaimable => Held.PotTime.IsClaimable;
    public static int NumberOfFullPots => Held.PotTime.NumberOfFullPots;
    /// <summary>
    /// Capped, so that at capacity it names the last pot and not one beyond it.
    /// </summary>
    public static int NextNumberOfFullPots => Math.Min(NumberOfFullPots + 1, MaxPots);
    public static bool IsAtCapacity => NumberOfFullPots == MaxPots;
    public static DateTime WhenNextPotWillBeFull => WhenPotWillBeFull(NextNumberOfFullPots);
    public static DateTime WhenAllPotsWillBeFull => WhenPotWillBeFull(MaxPots);
    public static TimeSpan? TimeLeftToNextPot => IsAtCapacity ? null : Tollver.TimeUntil(WhenNextPotWillBeFull);

    public static void Load(bool force = false)
    {
        if (Held.Loaded && !force)
            return;
        // Loaded first, because the claim time, tier and levels set below are read from these
        // stores.
        UserDataStore.Load(force);
        SettingStore.Load(force);
        PlayerItemStore.Load(force);
        PlayerCollectibleStore.Load(force);
        CollectibleTierStore.Load(force);
        VipTierBonusStore.Load(force);
        Held.LastCollectibleTier = UserDataStore.GetInt(LAST_CLAIM_TIER, 0);
        // The device's clock was ahead at the last claim.
        if (LastCurrencyClaim > SystemTime.Now)
            LastCurrencyClaim = SystemTime.Now;
        Held.Levels = CollectibleTierStore.AllByLevel();
        // Chosen once for each load, so a changed flag takes effect at the next forced load or
        // after Unload.
        Held.PotTime = Feature.Enabled(Feature.ContinuousBankClaiming) ? new ContinuousPot() : new PeriodicalPot();
        Held.Loaded = true;
    }

    /// <summary>
    /// Clears just the flag; the tiers and the rule keep their old values until Load replaces them.
    /// </summary>
    public static void Unload() => Held.Loaded = false;

    public static int NextLevelFullPotAmount(int level) => Held.PotTime.FullPotAmountAtLevel(level);

    public static int SinglePotAmount(int potLevel) => Held.PotTime.SinglePotAmount(potLevel);

    public static int SinglePotBaseAmount(int potLevel) => Held.PotTime.SinglePotBaseAmount(potLevel);

    public static DateTime WhenPotWillBeFull(int pot) => Held.PotTime.WhenPotWillBeFull(pot);

    public static float ContinuousPotPerSecondAmount(int level = PlayersLevel) =>
        PerSecond(TierAt(level).CurrencyPotCapacityWithBonuses);

    public static float ContinuousPotPerSecondBaseAmount(int level = PlayersLevel) =>
        PerSecond(TierAt(level).CurrencyPotCapacity);

    /// <summary>Empties the pot into the player's soft currency and says how much that was.</summary>
    public static int Claim()
    {
        if (!IsClaimable)
            return 0;
        // Taken before Reset, which moves the claim time that the amount depends on.
        var amount = ClaimablePotAmount;
        // The grant and the reset share a transaction, so the coins and the new claim time are
        // committed together.
        using var transaction = new Transaction();
        PlayerItemStore.Grant(Item.SOFT_CURRENCY, amount);
        Reset();
        transaction.Commit();
        return amount;
    }

    public static void Reset()
    {
        LastCurrencyClaim = Held.PotTime.GetNewLastCurrencyClaim();
        // Catching up with the current tier ends the instant fill that ContinuousPot gives for a
        // completed set; the next completed set triggers it again.
        Held.LastCollectibleTier = PlayerCollectibleStore.HighestCompleteTier;
        UserDataStore.Set(LAST_CLAIM_TIER, LastCollectibleTier);
    }

    /// <summary>
    /// Grants nothing; it moves the claim time back. Under ContinuousPot, with 3600 seconds for the
    /// first pot, refilling one pot puts the claim an hour ago.
    /// </summary>
    public static void Refill(bool full) => LastCurrencyClaim = Held.PotTime.RefillTime(full);

    static CollectibleTier TierAt(int level) =>
        Levels[level == PlayersLevel ? PlayerCollectibleStore.HighestCompleteTier : level];

    /// <summary>
    /// The cast comes before the division, so a capacity of 900 over 3600 seconds gives 0.25 and
    /// not 0.
    /// </summary>
    static float PerSecond(int capacity) => (float)capacity / SettingStore.GetInt(LONG_TIME_TO_FILL);
}
