using System.Collections;
using Task = System.Threading.Tasks.Task;

namespace Brindlex.App;

/// <summary><see cref="Loading"/> is a fetch that the cache answers, <see cref="Downloading"/> one over the network.</summary>
public enum AssetBundleState
{
    Notloaded,
    Downloading,
    Loading,
    Ready,
}

/// <summary>The art of events and promotions, which need not ship with the game. Whatever is not on this device is null.</summary>
public static class AssetBundleManager
{
    const double DownloadSeconds = 120;

    readonly record struct AssetBundleEntry(AssetBundle? Bundle, AssetBundleState State);

    sealed class State : IDisposable
    {
        public Dictionary<string, AssetBundleEntry> AssetBundles { get; } = [];

        /// <summary>A fetch that the cache answers has no transfer.</summary>
        public List<WebTransfer?> PendingRequests { get; } = [];

        public void Dispose()
        {
            PendingRequests.ForEach(transfer => transfer?.Dispose());
            foreach (var entry in AssetBundles.Values)
                entry.Bundle?.Unload();
        }
    }

    static readonly DownloadCache cache = new("bundles");

    static State Held => Lifetime.Run.Of<State>();

    public static int PendingDownloads => Held.PendingRequests.Count;

    /// <param name="bundleExpiryTime">Seconds for which an unused bundle stays in the cache; negative for no limit.</param>
    /// <param name="maxCacheSize">Bytes; negative for no limit.</param>
    public static void Initialize(int bundleExpiryTime, int maxCacheSize)
    {
        cache.Trim(bundleExpiryTime, maxCacheSize);
        AssetBundleMetadataStore.Load();
        foreach (var bundle in AssetBundleMetadataStore.IncludedInBuild())
            LoadLocalAssetBundle(bundle.Name);
    }

    public static AssetBundleState GetAssetBundleState(string name) => Held.AssetBundles.GetValueOrDefault(name).State;

    public static AssetBundleState LoadLocalAssetBundle(string name)
    {
        var ready =
            Held.AssetBundles.ContainsKey(name)
            || Shipped.Bytes("AssetBundles/" + name) is { } bytes && Open(name, bytes);
        return ready ? AssetBundleState.Ready : AssetBundleState.Notloaded;
    }

    /// <summary>A bundle that is known is not fetched again in this run, whatever its version.</summary>
    /// <param name="url">One that begins with "/" is on the game's server, whose port may differ from run to run.</param>
    public static AssetBundleState LoadOrDownloadAssetBundle(string name, string url, int version)
    {
        if (Held.AssetBundles.TryGetValue(name, out var known))
            return known.State;
        var key = KeyOf(url, version);
        var transfer = cache.Has(key) ? null : Download(url);
        var state = transfer == null ? AssetBundleState.Loading : AssetBundleState.Downloading;
        Held.AssetBundles[name] = new(null, state);
        Held.PendingRequests.Add(transfer);
        World.Run(GetAssetBundle(name, key, transfer));
        return state;
    }

    public static AssetBundleState LoadAssetBundleIfAlreadyCached(string name, string url, int version) =>
        cache.Has(KeyOf(url, version)) ? LoadOrDownloadAssetBundle(name, url, version) : GetAssetBundleState(name);

    /// <summary>How much of so many fetches is over, from 0 to 1.</summary>
    public static float DownloadCompletion(int count) =>
        count == 0
            ? 1
            : (count - PendingDownloads + Held.PendingRequests.Sum(transfer => transfer?.DownloadProgress ?? 0))
                / count;

    /// <summary>The path of a bundle's picture.</summary>
    public static string? LoadAsset(string? assetBundleName, string assetName) =>
        Bundle(assetBundleName)?.Picture(assetName);

    public static ArtTemplate? LoadTemplate(string? assetBundleName, string assetName) =>
        Bundle(assetBundleName)?.Template(assetName);

    public static string? LoadText(string? assetBundleName, string assetName) =>
        Bundle(assetBundleName)?.Text(assetName);

    public static AssetBundleAssetRequest LoadAssetAsync(string? assetBundleName, string assetName)
    {
        if (LoadTemplate(assetBundleName, assetName) is not { } template)
            return new(null);
        var paths = template
            .Layers.Select(layer => layer.Picture)
            .OfType<string>()
            .Concat(template.Pictures.Values)
            .ToList();
        return new(template, Task.Run(() => paths.ForEach(Pictures.Decode)));
    }

    /// <param name="unloadAllAssets">Its pictures go too, even where they are being shown.</param>
    public static void UnloadAssetBundle(string name, bool unloadAllAssets = true)
    {
        if (Bundle(name) is not { } bundle)
            return;
        if (unloadAllAssets)
            bundle.Unload();
        Held.AssetBundles.Remove(name);
    }

    static AssetBundle? Bundle(string? name) => name == null ? null : Held.AssetBundles.GetValueOrDefault(name).Bundle;

    static string KeyOf(string url, int version) => $"{url} {version}";

    static WebTransfer Download(string url) =>
        new(
            HttpMethod.Get,
            url.StartsWith('/') ? Settings.URLFor(url) : url,
            null,
            [],
            DownloadSeconds,
            AssetBundle.LargestSize
        );

    static IEnumerator GetAssetBundle(string name, string key, WebTransfer? transfer)
    {
        yield return transfer?.Finished;
        Held.PendingRequests.Remove(transfer);
        Held.AssetBundles.Remove(name);
        if (transfer?.Error != null)
            Log.Warning($"The bundle \"{name}\" did not arrive: {transfer.Error}");
        else if ((transfer?.Bytes ?? cache.Read(key)) is not { } bytes || !Open(name, bytes))
            cache.Delete(key);
        else if (transfer != null)
            cache.Write(key, bytes);
    }

    static bool Open(string name, byte[] archive)
    {
        try
        {
            Held.AssetBundles[name] = new(new AssetBundle(name, archive), AssetBundleState.Ready);
            return true;
        }
        catch (InvalidDataException error)
        {
            Log.Warning($"The bundle \"{name}\" is refused: {error.Message}");
            return false;
        }
    }
}
