/*
 * Gates the fetching of event art by the event's level or by a count that goes up with each
 * TrackAsDownloading call.
 */
namespace Brindlex.App;

/// <summary>Says which events may have their art fetched now.</summary>
public interface IAssetBundleDownloadRequirement
{
    bool Accepts(Event timed);
    void TrackAsDownloading();
}

public sealed class LevelBasedDownloadRequirement(int maxLevel) : IAssetBundleDownloadRequirement
{
    /// <summary>
    /// Without a target the left side is null, and comparing null gives false, so the event is
    /// refused.
    /// </summary>
    public bool Accepts(Event timed) => timed.Target?.LevelRequirement <= maxLevel;

    public void TrackAsDownloading() { }
}

public sealed class QuantityBasedDownloadRequirement(int maxToDownload) : IAssetBundleDownloadRequirement
{
    int numDownloading;

    public bool Accepts(Event timed) => numDownloading < maxToDownload;

    public void TrackAsDownloading() => numDownloading++;
}
