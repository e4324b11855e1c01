namespace Brindlex.Match;

/// <summary>The stake of stages and rooms that offer no choice of one.</summary>
public sealed class NoMultiplierBetTier : IBetTier
{
    public bool HasBaseMultipliers => true;
    public int TierIndex => 0;
    public int NumberOfTiers => 1;
    public float SoftCurrencyMultiplier => 1;
    public float EventPointsMultiplier => 1;
    public float XpMultiplier => 1;
    public float CollectibleMultiplier => 1;
    public float CostMultiplier => 1;
    public float RewardGeneratorMultiplier => 1;
}
