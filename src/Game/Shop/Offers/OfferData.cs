namespace Brindlex.Shop;

/// <summary>A list of offer groups with the time of its last change.</summary>
public sealed record OfferData
{
    public long LastUpdate { get; init; }
    public OfferGroup[] OfferGroups { get; init; } = [];
}
