namespace Brindlex.App;

/// <summary>Fetches the art of the events that run or are about to. An event stays hidden until a later pass finds its art ready.</summary>
public static class AssetBundleDownloader
{
    const int MaxToDownload = 100;

    public static void LoadOrDownloadAll() => LoadOrDownloadUpTo(new QuantityBasedDownloadRequirement(MaxToDownload));

    /// <summary>The events that wait for art which is not on this device.</summary>
    public static int NumberMissing => GetEventsRequiringAssetBundles().Count(timed => !HasArt(timed));

    static DateTime LatestStart => SystemTime.Now.AddHours(SettingStore.GetInt("asset_bundle_preload_time_hours"));

    public static void LoadOrDownloadUpTo(IAssetBundleDownloadRequirement requirement)
    {
        // One that is too far off for this pass may start before the next, and has nothing to show then.
        foreach (var later in EventStore.All(timed => timed.AssetBundleUrl != null && timed.Start >= LatestStart))
            later.WaitingForAssetBundle = !HasArt(later);

        List<Event> missing = [];
        foreach (var timed in GetEventsRequiringAssetBundles())
        {
            var state = AssetBundleManager.LoadAssetBundleIfAlreadyCached(
                timed.AssetBundleName!,
                timed.AssetBundleUrl!,
                timed.AssetBundleVersion
            );
            timed.WaitingForAssetBundle = state != AssetBundleState.Ready;
            if (state == AssetBundleState.Notloaded)
                missing.Add(timed);
        }
        foreach (var timed in missing)
        {
            if (!requirement.Accepts(timed))
                continue;
            AssetBundleManager.LoadOrDownloadAssetBundle(
                timed.AssetBundleName!,
                timed.AssetBundleUrl!,
                timed.AssetBundleVersion
            );
            requirement.TrackAsDownloading();
        }
        LoadTitleAssetBundle();
    }

    /// <summary>Promotions last; of two that have started the one for the lower level first; otherwise by their start.</summary>
    public static List<Event> GetEventsRequiringAssetBundles()
    {
        var now = SystemTime.Now;
        var latestStart = LatestStart;
        var events = EventStore.All(timed =>
            timed.Finish > now && timed.AssetBundleUrl != null && !timed.Disabled && timed.Start < latestStart
        );
        events.Sort(
            (a, b) =>
                IsPromotion(a) != IsPromotion(b) ? IsPromotion(a).CompareTo(IsPromotion(b))
                : a.Start < now && b.Start < now ? a.Target!.LevelRequirement.CompareTo(b.Target!.LevelRequirement)
                : a.Start.CompareTo(b.Start)
        );
        return events;

        static bool IsPromotion(Event timed) => timed.TargetModel == Event.PROMOTION_MODEL;
    }

    static bool HasArt(Event timed) =>
        AssetBundleManager.GetAssetBundleState(timed.AssetBundleName!) == AssetBundleState.Ready;

    // At version 0 there is none, and titles keep their built-in looks.
    static void LoadTitleAssetBundle()
    {
        var titles = new AssetBundleMetadata
        {
            Name = TitleHelper.TITLE_ASSET_BUNDLE_NAME,
            Version = SettingStore.GetInt("title_asset_bundle_version"),
        };
        if (titles.Version > 0)
            AssetBundleManager.LoadOrDownloadAssetBundle(titles.Name, titles.Url, titles.Version);
    }
}
