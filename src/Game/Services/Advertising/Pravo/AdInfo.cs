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
    public override string ToString() =>
        $"[AdInfo adUnitIdentifier: {AdUnitIdentifier}, adFormat: {AdFormat}, networkName: {NetworkName}, "
        + $"networkPlacement: {NetworkPlacement}, creativeIdentifier: {CreativeIdentifier}, placement: {Placement}, "
        + $"revenue: {Revenue}, revenuePrecision: {RevenuePrecision}]";
}
