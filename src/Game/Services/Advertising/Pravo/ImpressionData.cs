/*
 * Copies an AdInfo into the form given to impression callbacks, with the network placement as ad
 * group name and the creative identifier as impression id. AdInfo's default revenue of -1 arrives
 * as -1, not as null.
 */
namespace Brindlex.Services.Pravo;

/// <summary>What one shown advertisement earned.</summary>
public sealed record ImpressionData(
    string? AdUnitId,
    double? PublisherRevenue,
    string? AdGroupType,
    string? AdUnitName,
    string? NetworkName,
    string? AdGroupName,
    string? ImpressionId,
    string? Precision
)
{
    public ImpressionData(AdInfo ad)
        : this(
            ad.AdUnitIdentifier,
            ad.Revenue,
            "",
            null,
            ad.NetworkName,
            ad.NetworkPlacement,
            ad.CreativeIdentifier,
            ""
        ) { }
}
