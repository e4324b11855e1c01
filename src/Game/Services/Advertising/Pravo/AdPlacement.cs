namespace Brindlex.Services.Pravo;

public enum AdType
{
    Banner,
    Interstitial,
    Rewarded,
}

/// <summary>One unit of the mediation service, by platform. A desktop uses the first.</summary>
public sealed record AdUnitId(string? Android = "", string? IOS = "")
{
    public string? Id => Android;

    public bool HasAdUnitId(string id) => Android == id || IOS == id;
}

/// <summary>A place in the game where one kind of advertisement is shown.</summary>
public class AdPlacement(string name, AdType adType, AdUnitId unit)
{
    public string Name => name;
    public AdType AdType => adType;

    public string? GetAdUnitId() => unit.Id;
}
