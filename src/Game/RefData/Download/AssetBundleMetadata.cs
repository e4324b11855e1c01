using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>Names a bundle of art and says where it is downloaded from.</summary>
public sealed class AssetBundleMetadata
{
    public const string BUILD_SUFFIX = "2018";
    public const string Platform = "Android_" + BUILD_SUFFIX;

    public string Name { get; set; } = "";

    /// <summary>Where it is authored; the game does not read it.</summary>
    public string? Path { get; set; }

    public int Version { get; set; }

    public bool IncludeInBuild { get; set; }

    [JsonIgnore]
    public string Url =>
        $"{SettingStore.GetString("asset_bundle_base_url").TrimEnd('/')}/{Platform}/{Name}/v{Version}/{Name}";

    [JsonIgnore]
    public string ManifestUrl => Url + ".manifest";

    public void IncrementVersion() => Version++;
}
