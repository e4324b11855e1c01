namespace Brindlex.Shop;

/// <summary>A list of journey multipliers with the time of its last change.</summary>
public sealed record JourneyMultiplierData
{
    public long LastUpdate { get; init; }
    public JourneyMultiplier[] JourneyMultipliers { get; init; } = [];
}
