/*
 * Requests clue packs in two ways: in the background for the active stage events, or urgently for
 * one named pack.
 */
namespace Brindlex.Events;

/// <summary>Sees to it that the clues of themed events are on the device before they are played.</summary>
public static class ThemedEventContentManager
{
    public static void BeginBackgroundDownloads()
    {
        // The filter also drops events whose stage was not found, which is what makes the later
        // stage! hold.
        var packs = EventStore
            .GetActive(Event.STAGE_MODEL, Event.EventTypes.Active)
            .Select(running => StageStore.Get(running.TargetReference))
            .Where(stage => stage is { HasThemedContent: true })
            .Select(stage => stage!.PackReference)
            .ToList();
        if (packs.Count > 0)
            BackgroundContentFetcher.Fetch(packs);
    }

    public static bool IsContentReady(string packReference) => PackStore.HasPack(packReference);

    public static void ImmediateContentDownload(string packReference)
    {
        // A pack already on the device causes no request.
        if (!IsContentReady(packReference))
            BackgroundContentFetcher.CriticalFetch([packReference], onlyMissingPacks: true);
    }
}
