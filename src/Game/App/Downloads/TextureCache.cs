using System.Collections;

namespace Brindlex.App;

public sealed record TextureDownloadData(string Url, string CacheKey);

/// <summary>Single pictures from the web, such as those of a server's message, kept on the device under a key.</summary>
public static class TextureCache
{
    static readonly DownloadCache cache = new("pictures");

    public static bool HasTexture(string key) => cache.Has(key);

    /// <summary>Fetches those that are not kept yet. One that fails is tried again by the next call.</summary>
    public static void Download(IEnumerable<TextureDownloadData> textureData)
    {
        foreach (var (url, key) in textureData)
            if (!HasTexture(key))
                World.Run(Fetch(url, PathOf(key), bytes => cache.Write(key, bytes)));
    }

    /// <returns>The picture's path; null if none is kept under the key.</returns>
    public static string? LoadTexture(string key) =>
        cache.Read(key) is { } bytes && Pictures.AddUndecoded(PathOf(key), bytes) ? PathOf(key) : null;

    /// <summary>A picture that is not kept. The callback gets its path, or null for no address; it hears nothing of a failure.</summary>
    public static IEnumerator Load(string? imageUrl, Action<string?> callback)
    {
        if (string.IsNullOrEmpty(imageUrl))
            callback(null);
        else
            yield return Fetch(imageUrl, PathOf(imageUrl), _ => callback(PathOf(imageUrl)));
    }

    static string PathOf(string key) => "downloaded/" + key;

    static IEnumerator Fetch(string url, string path, Action<byte[]> arrived)
    {
        using var transfer = new WebTransfer(HttpMethod.Get, url, null, [], seconds: 60);
        yield return transfer.Finished;
        if (transfer is { Error: null, Bytes.Length: > 0 } && Pictures.AddUndecoded(path, transfer.Bytes))
            arrived(transfer.Bytes);
    }
}
