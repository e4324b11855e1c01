namespace Brindlex.RefData;

/// <summary>What a complete set of collectibles of one level unlocks; the reference is the level.</summary>
public sealed class CollectibleTier : ReferenceRecord
{
    public int CurrencyPotCapacity { get; init; }
    public float SoftCurrencyConversionBonus { get; init; }

    public int SetLevel => ReferenceAsNumber;

    public int CurrencyPotCapacityWithBonuses =>
        ((1 + StageMasteryHelper.GetMasteryCurrencyPotBonus()) * CurrencyPotCapacity).RoundToNearestInt();
}
