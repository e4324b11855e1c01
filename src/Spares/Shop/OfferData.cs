namespace Brindlex.Shop;

/// <summary>Offer groups and when they were last changed.</summary>
public sealed record OfferData
{
    public int LastUpdate { get; init; }
    public OfferGroup[] OfferGroups { get; init; } = [];
}
