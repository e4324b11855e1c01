namespace Brindlex.Services.Pravo;

/// <summary>The keys of the advertising services, from the shipped file "PravoBuildSettings.json". The game's own adverts need none.</summary>
public sealed class PravoBuildSettings
{
    public static PravoBuildSettings Instance =>
        field ??= Shipped.Text("PravoBuildSettings.json") is { } text ? Json.Read<PravoBuildSettings>(text)! : new();

    public string SdkKey { get; set; } = "";
    public string NetworkAppId { get; set; } = "";
    public string NetworkDistributionId { get; set; } = "";
}
