namespace Brindlex.Services;

/// <summary>An advertisement that was shown and earned revenue, as the analytics report it.</summary>
/// <param name="AdType">"banner", "interstitial" or "rewarded".</param>
/// <param name="Precision">How exact the price is.</param>
public readonly record struct CormetImpressionData(
    string? AdUnitId,
    double? UsdPrice,
    string? AdUnitGroupType,
    string? AdUnitName,
    string? GameAdPlacement,
    string? AdProviderName,
    string AdType,
    string? AdGroupName,
    string? ImpressionId,
    string? Precision
)
{
    public static CormetImpressionData Construct(
        Pravo.ImpressionData impression,
        Pravo.AdType adType,
        string gamePlacement
    ) =>
        new(
            impression.AdUnitId,
            impression.PublisherRevenue,
            impression.AdGroupType,
            impression.AdUnitName,
            gamePlacement,
            impression.NetworkName,
            adType.ToString().ToLowerInvariant(),
            impression.AdGroupName,
            impression.ImpressionId,
            impression.Precision
        );
}
