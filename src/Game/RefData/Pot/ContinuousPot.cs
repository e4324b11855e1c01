namespace Brindlex.RefData;

/// <summary>A pot that grows every second and can be claimed at any time.</summary>
public sealed class ContinuousPot : ISpecificPotTime
{
    static int FirstTierFillSeconds => SettingStore.GetInt(CurrencyPotStore.LONG_TIME_TO_FILL);
    static CollectibleTier Tier => CurrencyPotStore.Levels[PlayerCollectibleStore.HighestCompleteTier];
    static float Rate => CurrencyPotStore.ContinuousPotPerSecondAmount();
    static float BaseRate => CurrencyPotStore.ContinuousPotPerSecondBaseAmount();

    /// <summary>Completing a set of collectibles fills the pots at once.</summary>
    static bool SetCompletedSinceClaim =>
        CurrencyPotStore.LastCollectibleTier < PlayerCollectibleStore.HighestCompleteTier;

    public int NextPotAmount => 0;
    public int ClaimablePotAmount => Filled(Rate);
    public int BaseClaimablePotAmount => Filled(BaseRate);
    public bool IsClaimable => ClaimablePotAmount > 0;
    public int FullPotAmount => SinglePotAmount(CurrencyPotStore.MaxPots);
    public float FillPercentToNextPot =>
        Math.Clamp((float)CurrencyPotStore.SecondsSinceClaim / FirstTierFillSeconds, 0, 1);

    public int NumberOfFullPots
    {
        get
        {
            if (!Vesker.HasServerTime)
                return 0;
            if (SetCompletedSinceClaim)
                return CurrencyPotStore.MaxPots;
            // Rounded like the amount itself: the product may lie a hair above the capacity, which the amount never passes.
            if ((Rate * FirstTierFillSeconds).RoundToNearestInt() > ClaimablePotAmount)
                return 0;
            var further =
                (CurrencyPotStore.SecondsSinceClaim - FirstTierFillSeconds) / CurrencyPotStore.SecondsPerClaim;
            return Math.Min(further + 1, CurrencyPotStore.MaxPots);
        }
    }

    public int FullPotAmountAtLevel(int level) =>
        CurrencyPotStore.Levels[level].CurrencyPotCapacityWithBonuses
        + FurtherPots(CurrencyPotStore.ContinuousPotPerSecondAmount(level), CurrencyPotStore.MaxPots);

    public int SinglePotAmount(int potLevel) => Tier.CurrencyPotCapacityWithBonuses + FurtherPots(Rate, potLevel);

    public int SinglePotBaseAmount(int potLevel) => Tier.CurrencyPotCapacity + FurtherPots(BaseRate, potLevel);

    public DateTime GetNewLastCurrencyClaim() => SystemTime.Now;

    public DateTime WhenPotWillBeFull(int pot) => CurrencyPotStore.LastCurrencyClaim.AddSeconds(SecondsToFill(pot));

    public DateTime RefillTime(bool full) =>
        SystemTime.Now.AddSeconds(-SecondsToFill(full ? CurrencyPotStore.MaxPots : 1));

    static int SecondsToFill(int pots) => FirstTierFillSeconds + CurrencyPotStore.SecondsPerClaim * (pots - 1);

    static int FurtherPots(float rate, int pots) =>
        (rate * CurrencyPotStore.SecondsPerClaim * Math.Max(pots - 1, 0)).RoundToNearestInt();

    // Limited before it becomes an int: a pot that was never claimed has been filling for two thousand years.
    int Filled(float rate) =>
        SetCompletedSinceClaim
            ? FullPotAmount
            : (int)Math.Min((rate * CurrencyPotStore.SecondsSinceClaim).RoundTo(1), FullPotAmount);
}
