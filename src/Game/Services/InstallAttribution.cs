namespace Brindlex.Services;

/// <summary>The campaign that an installation came from.</summary>
public sealed record AttributionSource(
    string? TrackerToken,
    string? TrackerName,
    string? Network,
    string? Campaign,
    string? Adgroup,
    string? Creative,
    string? ClickLabel
);

public static class InstallAttribution
{
    /// <summary>None unless an attribution service reports one, and a desktop has no such service.</summary>
    public static AttributionSource? Source { get; set; }
}
