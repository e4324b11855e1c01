namespace Brindlex.RefData;

/// <summary>The lobby's pot, which fills with soft currency while the player is away. It only fills by the server's time.</summary>
public static class CurrencyPotStore
{
    public const string LAST_CLAIM_TIER = "currency_pot_last_collectible_tier";
    public const string TIME_TO_FILL = "currency_pot_time";
    public const string LONG_TIME_TO_FILL = "currency_pot_long_time";
    const int PlayersLevel = -1;

    static readonly BackwardsCompatibleDateTimeUserData lastCurrencyClaim = new(
        "last_currency_claim",
        DateTime.MinValue
    );
    static ISpecificPotTime potTime = new ContinuousPot();
    static bool loaded;

    /// <summary>The collectible tiers by set level.</summary>
    public static List<CollectibleTier> Levels { get; private set; } = [];

    /// <summary>The player's highest complete tier at the last claim.</summary>
    public static int LastCollectibleTier { get; private set; }

    public static DateTime LastCurrencyClaim
    {
        get => lastCurrencyClaim.Get();
        set => lastCurrencyClaim.Set(value);
    }

    public static int SecondsPerClaim => SettingStore.GetInt(TIME_TO_FILL);
    public static int MaxPots => new VipPoints().BonusCurrencyPotBuckets + 1;

    public static int SecondsSinceClaim =>
        Vesker.HasServerTime ? (int)Math.Clamp(Tollver.TimeSince(LastCurrencyClaim).TotalSeconds, 0, int.MaxValue) : 0;

    public static int NextPotAmount => potTime.NextPotAmount;
    public static int FullPotAmount => potTime.FullPotAmount;
    public static int ClaimablePotAmount => potTime.ClaimablePotAmount;
    public static int BaseClaimablePotAmount => potTime.BaseClaimablePotAmount;
    public static float FillPercentToNextPot => potTime.FillPercentToNextPot;
    public static bool IsClaimable => potTime.IsClaimable;
    public static int NumberOfFullPots => potTime.NumberOfFullPots;
    public static int NextNumberOfFullPots => Math.Min(NumberOfFullPots + 1, MaxPots);
    public static bool IsAtCapacity => NumberOfFullPots == MaxPots;
    public static DateTime WhenNextPotWillBeFull => WhenPotWillBeFull(NextNumberOfFullPots);
    public static DateTime WhenAllPotsWillBeFull => WhenPotWillBeFull(MaxPots);
    public static TimeSpan? TimeLeftToNextPot => IsAtCapacity ? null : Tollver.TimeUntil(WhenNextPotWillBeFull);

    public static void Load(bool force = false)
    {
        if (loaded && !force)
            return;
        UserDataStore.Load(force);
        SettingStore.Load(force);
        PlayerItemStore.Load(force);
        PlayerCollectibleStore.Load(force);
        CollectibleTierStore.Load(force);
        VipTierBonusStore.Load(force);
        LastCollectibleTier = UserDataStore.GetInt(LAST_CLAIM_TIER, 0);
        // The device's clock was ahead at the last claim.
        if (LastCurrencyClaim > SystemTime.Now)
            LastCurrencyClaim = SystemTime.Now;
        Levels = CollectibleTierStore.AllByLevel();
        potTime = Feature.Enabled(Feature.ContinuousBankClaiming) ? new ContinuousPot() : new PeriodicalPot();
        loaded = true;
    }

    public static void Unload() => loaded = false;

    public static int NextLevelFullPotAmount(int level) => potTime.FullPotAmountAtLevel(level);

    public static int SinglePotAmount(int potLevel) => potTime.SinglePotAmount(potLevel);

    public static int SinglePotBaseAmount(int potLevel) => potTime.SinglePotBaseAmount(potLevel);

    public static DateTime WhenPotWillBeFull(int pot) => potTime.WhenPotWillBeFull(pot);

    public static float ContinuousPotPerSecondAmount(int level = PlayersLevel) =>
        PerSecond(TierAt(level).CurrencyPotCapacityWithBonuses);

    public static float ContinuousPotPerSecondBaseAmount(int level = PlayersLevel) =>
        PerSecond(TierAt(level).CurrencyPotCapacity);

    /// <summary>Empties the pot into the player's soft currency and says how much that was.</summary>
    public static int Claim()
    {
        if (!IsClaimable)
            return 0;
        var amount = ClaimablePotAmount;
        using var transaction = new Transaction();
        PlayerItemStore.Grant(Item.SOFT_CURRENCY, amount);
        Reset();
        transaction.Commit();
        return amount;
    }

    public static void Reset()
    {
        LastCurrencyClaim = potTime.GetNewLastCurrencyClaim();
        LastCollectibleTier = PlayerCollectibleStore.HighestCompleteTier;
        UserDataStore.Set(LAST_CLAIM_TIER, LastCollectibleTier);
    }

    public static void Refill(bool full) => LastCurrencyClaim = potTime.RefillTime(full);

    static CollectibleTier TierAt(int level) =>
        Levels[level == PlayersLevel ? PlayerCollectibleStore.HighestCompleteTier : level];

    static float PerSecond(int capacity) => (float)capacity / SettingStore.GetInt(LONG_TIME_TO_FILL);
}
