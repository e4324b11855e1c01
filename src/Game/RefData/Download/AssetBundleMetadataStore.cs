/*
 * Indexes the shipped list of art bundles by name. Load has to run before Get or All finds
 * anything, unless bundles were put in through Add. Save writes the same list back as JSON.
 */
namespace Brindlex.RefData;

/// <summary>The bundles that this build knows. The content build writes their list.</summary>
public static class AssetBundleMetadataStore
{
    public const string ResourcePath = "data/asset_bundle_metadata.json";

    sealed class State
    {
        public Dictionary<string, AssetBundleMetadata> ByName { get; } = [];
        public bool Loaded { get; set; }
    }

    static State Held => Lifetime.Run.Of<State>();

    public static bool Loaded => Held.Loaded;

    public static void Load(bool force = false)
    {
        if (Loaded && !force)
            return;
        var list =
            Shipped.Text(ResourcePath) ?? throw new DataLoadException("Failed to load: Data/asset_bundle_metadata");
        // Add throws on a name that is already taken, so a forced reload would fail without this.
        Held.ByName.Clear();
        Json.Read<List<AssetBundleMetadata>>(list)?.ForEach(Add);
        Held.Loaded = true;
    }

    /// <summary>
    /// The bundles stay readable; the next Load reads the list again.
    /// </summary>
    public static void Unload() => Held.Loaded = false;

    public static void Add(AssetBundleMetadata bundle) => Held.ByName.Add(bundle.Name, bundle);

    public static AssetBundleMetadata? Get(string? name) => name == null ? null : Held.ByName.GetValueOrDefault(name);

    /// <summary>
    /// Ordinal order makes the saved list independent of the order of adding and of the machine's
    /// culture.
    /// </summary>
    public static List<AssetBundleMetadata> All() =>
        [.. Held.ByName.Values.OrderBy(bundle => bundle.Name, StringComparer.Ordinal)];

    public static List<AssetBundleMetadata> IncludedInBuild() => All().Filter(bundle => bundle.IncludeInBuild);

    /// <summary>The list as it ships, for the content build to write.</summary>
    public static string Save() => Json.Write(All(), pretty: true);
}
