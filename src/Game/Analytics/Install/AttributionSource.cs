/*
 * Carries the answer of the attribution service about one installation; each field may be null.
 */
namespace Brindlex.Analytics;

/// <summary>The campaign that an installation came from.</summary>
public sealed record AttributionSource
{
    public string? Adid { get; init; }
    public string? Network { get; init; }
    public string? AdGroup { get; init; }
    public string? Campaign { get; init; }
    public string? Creative { get; init; }
    public string? ClickLabel { get; init; }
    public string? TrackerName { get; init; }
    public string? TrackerToken { get; init; }

    /// <summary>
    /// A null part leaves its side blank but the dot stays: "organic" without a campaign gives
    /// "organic.".
    /// </summary>
    public string SourceName => $"{Network}.{Campaign}";

    public override string ToString() => SourceName;
}
