using System.Collections;
using System.IO.Compression;

namespace Brindlex.App;

/// <summary><see cref="Loading"/> is a fetch that the cache answers, <see cref="Downloading"/> one over the network.</summary>
public enum AssetBundleState
{
    Notloaded,
    Downloading,
    Loading,
    Ready,
}

/// <summary>
/// The art of events and promotions, which need not ship with the game. A bundle is a zip archive of pictures; once it is ready
/// they are known as "events/bundle/picture", like those that ship loose in that folder.
/// </summary>
public static class AssetBundleManager
{
    const string MetadataFile = "data/asset_bundle_metadata.json";
    const double DownloadSeconds = 120;

    static readonly DownloadCache cache = new("bundles");

    sealed class State : IDisposable
    {
        public Dictionary<string, AssetBundleState> States { get; } = [];
        public Dictionary<string, List<string>> Pictures { get; } = [];
        public int PendingDownloads { get; set; }

        public void Dispose()
        {
            foreach (var name in Pictures.Keys.ToList())
                UnloadAssetBundle(name);
        }
    }

    static State Held => Lifetime.Run.Of<State>();

    public static int PendingDownloads => Held.PendingDownloads;

    /// <param name="bundleExpiryTime">Seconds for which an unused bundle stays in the cache; negative for no limit.</param>
    /// <param name="maxCacheSize">Bytes; negative for no limit.</param>
    public static void Initialize(int bundleExpiryTime, int maxCacheSize)
    {
        cache.Trim(bundleExpiryTime, maxCacheSize);
        var list = Shipped.Text(MetadataFile) ?? throw new DataLoadException($"Failed to load: {MetadataFile}");
        foreach (var bundle in Json.Read<List<AssetBundleMetadata>>(list) ?? [])
            if (bundle.IncludeInBuild)
                LoadLocalAssetBundle(bundle.Name);
    }

    public static AssetBundleState GetAssetBundleState(string name) => Held.States.GetValueOrDefault(name);

    public static AssetBundleState LoadLocalAssetBundle(string name)
    {
        if (!Held.States.ContainsKey(name) && Shipped.Bytes("AssetBundles/" + name) is { } bytes)
            Open(name, bytes);
        return GetAssetBundleState(name);
    }

    /// <summary>A bundle that is known is not fetched again in this run, whatever its version.</summary>
    public static AssetBundleState LoadOrDownloadAssetBundle(string name, string url, int version)
    {
        if (Held.States.TryGetValue(name, out var known))
            return known;
        var state = Held.States[name] = cache.Has(KeyOf(url, version))
            ? AssetBundleState.Loading
            : AssetBundleState.Downloading;
        Held.PendingDownloads++;
        World.Run(Fetch(name, url, KeyOf(url, version)));
        return state;
    }

    public static AssetBundleState LoadAssetBundleIfAlreadyCached(string name, string url, int version) =>
        cache.Has(KeyOf(url, version)) ? LoadOrDownloadAssetBundle(name, url, version) : GetAssetBundleState(name);

    /// <summary>How much of so many fetches is over, from 0 to 1.</summary>
    public static float DownloadCompletion(int count) => count == 0 ? 1 : (count - PendingDownloads) / (float)count;

    /// <summary>The path of a bundle's picture; null when it is not on this device, or not yet.</summary>
    public static string? LoadAsset(string? assetBundleName, string assetName) =>
        !string.IsNullOrEmpty(assetBundleName)
        && PathOf(assetBundleName, assetName) is var path
        && Pictures.Exists(path)
            ? path
            : null;

    public static void UnloadAssetBundle(string name)
    {
        if (!Held.Pictures.Remove(name, out var paths))
            return;
        paths.ForEach(Pictures.Forget);
        Held.States.Remove(name);
    }

    static string KeyOf(string url, int version) => $"{url} {version}";

    static string PathOf(string bundle, string picture) => $"events/{bundle}/{picture}";

    static IEnumerator Fetch(string name, string url, string key)
    {
        var transfer = cache.Has(key) ? null : new WebTransfer(HttpMethod.Get, url, null, [], DownloadSeconds);
        yield return transfer?.Finished;
        Held.PendingDownloads--;
        Held.States.Remove(name);
        var bytes =
            transfer == null ? cache.Read(key)
            : transfer.Error == null ? transfer.Bytes
            : null;
        if (bytes == null || !Open(name, bytes))
            cache.Delete(key);
        else if (transfer != null)
            cache.Write(key, bytes);
    }

    static bool Open(string name, byte[] archive)
    {
        List<string> paths = [];
        try
        {
            using var zip = new ZipArchive(new MemoryStream(archive));
            foreach (var entry in zip.Entries)
            {
                using var content = new MemoryStream();
                using (var packed = entry.Open())
                    packed.CopyTo(content);
                var path = PathOf(name, Path.GetFileNameWithoutExtension(entry.Name));
                if (content.Length > 0 && Pictures.Add(path, content.ToArray()))
                    paths.Add(path);
            }
        }
        catch (InvalidDataException error)
        {
            paths.ForEach(Pictures.Forget);
            Log.Warning($"The bundle \"{name}\" cannot be read: {error.Message}");
            return false;
        }
        Held.Pictures[name] = paths;
        Held.States[name] = AssetBundleState.Ready;
        return true;
    }
}
