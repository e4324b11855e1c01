/*
 * Serves pictures by address from memory, or downloads them first. cachedImages holds the finished
 * ones, and a key in waitingCallbacks marks a download under way along with those who wait for it.
 * DownloadImage answers from the cache at once or queues the callback; Download then runs as a
 * routine, yields until the transfer is done and calls the queue. The cacher owns the images, so
 * callers must not dispose them, nor use them after DestroyImage or Clear.
 */
using System.Collections;
using SkiaSharp;

namespace Brindlex.Core;

/// <summary>Downloaded pictures, kept in memory by address until they are destroyed. Those who ask meanwhile share one download.</summary>
public sealed class VornImageCacher : IDisposable
{
    readonly Dictionary<string, SKImage> cachedImages = [];
    readonly Dictionary<string, List<Action<bool, SKImage?>?>> waitingCallbacks = [];

    public void DownloadImage(string? url, Action<bool, SKImage?>? onComplete)
    {
        if (string.IsNullOrEmpty(url))
            onComplete?.Invoke(false, null);
        else if (cachedImages.TryGetValue(url, out var image))
            onComplete?.Invoke(true, image);
        else
        {
            if (!waitingCallbacks.ContainsKey(url))
                VornSubroutineController.StartRoutine(Download(url));
            waitingCallbacks.CreateOrAddToList(url, onComplete);
        }
    }

    /// <summary>Whoever waits for it is never called.</summary>
    public void DestroyImage(string url)
    {
        if (cachedImages.Remove(url, out var image))
            image.Dispose();
        waitingCallbacks.Remove(url);
    }

    public void Clear()
    {
        // The keys are copied first, as DestroyImage removes entries from the dictionary.
        cachedImages.Keys.ToList().ForEach(DestroyImage);
        waitingCallbacks.Clear();
    }

    public void Dispose() => Clear();

    IEnumerator Download(string url)
    {
        using var transfer = new WebTransfer(HttpMethod.Get, url, null, []);
        while (!transfer.IsDone)
            yield return null;

        // Destroying an address in mid-download and asking again can leave two downloads running.
        // The later to finish takes the picture already cached, since replacing it would leave the
        // first undisposed.
        var image =
            cachedImages.GetValueOrDefault(url)
            ?? (transfer.Error == null && transfer.Bytes.Length > 0 ? SKImage.FromEncodedData(transfer.Bytes) : null);
        if (image != null)
            cachedImages[url] = image;
        else
            Log.Warning("Error processing URL image request: Image download failed: " + url);

        // Removed before the callbacks run, so that one which retries after a failure starts a new
        // download and does not join a list already being walked.
        waitingCallbacks.Remove(url, out var waiting);
        foreach (var callback in waiting ?? [])
        {
            try
            {
                callback?.Invoke(image != null, image);
            }
            catch (Exception error)
            {
                Log.Error(error.ToString());
            }
        }
    }
}
