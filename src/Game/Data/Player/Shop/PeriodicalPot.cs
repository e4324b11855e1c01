namespace Brindlex.Data;

/// <summary>The bank fills in whole pots, one for each period since the last claim, up to as many as the VIP tier allows.</summary>
public sealed class PeriodicalPot : ISpecificPotTime
{
    static int Period => CurrencyPotStore.SecondsPerClaim;
    static int MaxPots => CurrencyPotStore.MaxPots;
    static int Tier => PlayerCollectibleStore.HighestCompleteTier;
    static TimeSpan Elapsed => Tollver.TimeSince(CurrencyPotStore.LastCurrencyClaim);

    /// <summary>A newly completed collectible tier fills the whole bank at once.</summary>
    public int NumberOfFullPots
    {
        get
        {
            if (!Vesker.HasServerTime)
                return 0;
            if (Tier > CurrencyPotStore.LastCollectibleTier)
                return MaxPots;
            return Period == 0 ? 0 : (int)Math.Clamp((long)Elapsed.TotalSeconds / Period, 0, MaxPots);
        }
    }

    public bool IsClaimable => NumberOfFullPots > 0;
    public int ClaimablePotAmount => NumberOfFullPots * SinglePotAmount(0);
    public int BaseClaimablePotAmount => SinglePotBaseAmount(0);
    public int NextPotAmount => CurrencyPotStore.NextNumberOfFullPots * SinglePotAmount(0);
    public int FullPotAmount => FullPotAmountAtLevel(Tier);

    public float FillPercentToNextPot =>
        Period == 0
            ? 0
            : Math.Clamp(
                (float)CurrencyPotStore.SecondsSinceClaim / CurrencyPotStore.NextNumberOfFullPots / Period,
                0,
                1
            );

    // Every pot holds the same amount, whatever its place.
    public int SinglePotAmount(int potLevel) => CurrencyPotStore.Levels[Tier].CurrencyPotCapacityWithBonuses;

    public int SinglePotBaseAmount(int potLevel) => CurrencyPotStore.Levels[Tier].CurrencyPotCapacity;

    public int FullPotAmountAtLevel(int level) =>
        CurrencyPotStore.Levels[level].CurrencyPotCapacityWithBonuses * MaxPots;

    public DateTime WhenPotWillBeFull(int pot) => CurrencyPotStore.LastCurrencyClaim.AddSeconds((double)pot * Period);

    public DateTime RefillTime(bool full) => SystemTime.Now.AddSeconds(-(double)(full ? MaxPots : 1) * Period);

    /// <summary>A claim keeps the progress of the pot that is being filled.</summary>
    public DateTime GetNewLastCurrencyClaim() =>
        NumberOfFullPots == MaxPots || Period == 0
            ? SystemTime.Now
            : SystemTime.Now.AddSeconds(-(Elapsed.TotalSeconds % Period));
}
