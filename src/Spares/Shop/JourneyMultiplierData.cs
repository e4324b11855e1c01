namespace Brindlex.Shop;

/// <summary>Journey bonuses and when they were last changed.</summary>
public sealed record JourneyMultiplierData
{
    public int LastUpdate { get; init; }
    public JourneyMultiplier[] JourneyMultipliers { get; init; } = [];
}
