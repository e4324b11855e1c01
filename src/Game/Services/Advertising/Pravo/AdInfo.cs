namespace Brindlex.Services.Pravo;

/// <summary>What is known about one advertisement.</summary>
public sealed record AdInfo(
    string AdUnitIdentifier = "",
    string AdFormat = "",
    string NetworkName = "",
    string NetworkPlacement = "",
    string Placement = "",
    string CreativeIdentifier = "",
    double Revenue = -1,
    string RevenuePrecision = ""
)
{
    /// <summary>The service's account of the networks that it tried; handed on unread.</summary>
    public Dictionary<string, object?> WaterfallInfo { get; init; } = [];

    public override string ToString() =>
        $"[AdInfo adUnitIdentifier: {AdUnitIdentifier}, adFormat: {AdFormat}, networkName: {NetworkName}, "
        + $"networkPlacement: {NetworkPlacement}, creativeIdentifier: {CreativeIdentifier}, placement: {Placement}, "
        + $"revenue: {Revenue}, revenuePrecision: {RevenuePrecision}]";
}
